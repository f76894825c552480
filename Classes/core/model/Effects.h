#pragma once

// The effects on a character that rules look for.
struct Effect {
    const char* buff;
    const char* item = "0";  // null: from any item
};

namespace Effects {

// Until tomorrow.
inline constexpr Effect WorkedToday{"5"};
inline constexpr Effect StudiedToday{"6"};
inline constexpr Effect TookRedPacket{"31"};
inline constexpr Effect LostLeagueFight{"11"};
inline constexpr Effect TaughtToday{"161", nullptr};
inline constexpr Effect Raided{"172"};
inline constexpr Effect TookHeroAward{"173"};

inline constexpr Effect TradeIsFrozen{"14", nullptr};
inline constexpr Effect BetIsRunning{"15", nullptr};
inline constexpr Effect SavingsAreFrozen{"29", nullptr};
inline constexpr Effect Ill{"30"};

}  // namespace Effects
