#include "combat/arena/ArenaRules.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/GameClock.h"

Match matchAt(int weekday, int hour) {
    constexpr int Sunday = 0, SemifinalsEnd = 18, FinalEnd = 19;
    if (weekday != Sunday || hour >= FinalEnd) return Match::None;
    return hour < SemifinalsEnd ? Match::Semifinals : Match::Final;
}

Match currentMatch() {
    const GameClock& clock = GameClock::getInstance();
    return matchAt(clock.now(GameClock::NT_WEEKDAY), clock.now(GameClock::NT_HOUR));
}

std::vector<RankInfo> contenders(const ChampionshipVSInfo& info, Match match) {
    std::vector<RankInfo> found, losers;
    if (match == Match::None) return found;
    std::vector<RankInfo>& beaten = match == Match::Final ? losers : found;
    for (const RankInfo& player : info.playerList)
        for (const PlayerVSInfo& pairing : info.vsList) {
            if (pairing.win == player.name) found.push_back(player);
            if (pairing.lose == player.name) beaten.push_back(player);
        }
    found.insert(found.end(), losers.begin(), losers.end());
    return found;
}

LadderReward ladderReward(int rank, int robotLevel) {
    const QVJson row =
        ConfigManager::getInstance().getConfig(Res::DATA_RANK_BATTLE_JSON).getSubDictionary(rank);
    if (!row) return {120, 10};
    return {static_cast<long long>(row.getItemIntValue("gold")) * robotLevel, row.getItemIntValue("credit")};
}

engine::Color nameColor(int ties) {
    if (ties >= 10) return {255, 0, 255};
    if (ties >= 5) return {0, 0, 255};
    if (ties >= 3) return {0, 255, 0};
    return {255, 255, 255};
}
