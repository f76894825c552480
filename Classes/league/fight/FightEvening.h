#pragma once

#include <optional>
#include <string>
#include <vector>

#include "league/LeagueRecords.h"

namespace google::protobuf {
template <class Element>
class RepeatedPtrField;
}
namespace proto {
class AssnBattleInfo;
}

// Every evening the leagues fight each other in pairs. Times are seconds of the day.
constexpr int FightStart = 20 * 3600;
constexpr int FightEnd = 21 * 3600;
int secondOfDay();  // by the server's clock

// From half an hour before the start, players see their own fight; at other times the results of all.
constexpr bool isFightEvening(int now) {
    return now >= FightStart - 30 * 60 && now < FightEnd;
}

// A league in a fight.
struct FightSide {
    std::string leagueId, name;
    std::string members;  // how many it has; as the server tells it
    int people = 0;       // of them on the battlefield
    int win = 0;          // bouts won
    bool hasWon = false;  // the fight
};
std::vector<FightSide> fightSides(const google::protobuf::RepeatedPtrField<proto::AssnBattleInfo>& fights,
                                  const LeagueInfo& leagues);

struct FightPairing {
    FightSide ours, theirs;
};
// Nothing when a side is missing.
std::optional<FightPairing> pairingOf(const std::vector<FightSide>& sides, const std::string& ownLeagueId);
