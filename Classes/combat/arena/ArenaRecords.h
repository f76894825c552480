#pragma once

#include <string>
#include <vector>

#include "core/model/RankInfo.h"

// The player's place on the ladder, and the opponents on offer.
struct RankingBattleInfo {
    int CDTime = 0;  // seconds until the next challenge
    int rank = 0;
    std::vector<RankInfo> playerList;
};

// Both begin with the best.
struct ChampionshipLists {
    std::vector<RankInfo> allRankPlayers;
    std::vector<RankInfo> areaRankPlayers;  // the first of every district
};

struct PlayerVSInfo {
    std::string win, lose;  // names
};

struct ChampionshipVSInfo {
    int time = 0;  // seconds until the matches
    std::vector<PlayerVSInfo> vsList;
    std::vector<RankInfo> playerList;
};
