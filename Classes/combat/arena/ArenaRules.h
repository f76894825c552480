#pragma once

#include <vector>

#include "combat/arena/ArenaRecords.h"
#include "engine/base/Geometry.h"

// The championship is fought on Sundays.
enum class Match { None, Semifinals, Final };
Match matchAt(int weekday, int hour);
Match currentMatch();  // by the server's clock

// Who is in the matches: in the order of the players, for the final the winners first. A player of two
// pairings is there twice.
std::vector<RankInfo> contenders(const ChampionshipVSInfo& info, Match match);

struct LadderReward {
    long long gold = 0;
    int credit = 0;
};
// What a rank earns with a robot of that level.
LadderReward ladderReward(int rank, int robotLevel);

// The more draws, the more striking is a player's name.
engine::Color nameColor(int ties);
