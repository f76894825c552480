#pragma once

#include <string>
#include <vector>

#include "core/model/FightResultData.h"

// A company that the player may raid.
struct RaidTarget {
    std::string id, name;
    int yesterday = 0, day = 0;  // how often it was raided
    int skillType = 0;           // 1 to 6: its trade
};

// Those of a trade that can take another raid today, as many as the list has room for.
std::vector<RaidTarget> offeredTargets(const std::vector<RaidTarget>& all, int skillType);

struct RaidResult {
    bool caughtByPolice = false;
    FightResultData fight;
};

// One raid a day: the server marks it as an effect on the player.
bool hasRaidLeft();
// Tells the player who has none.
bool mayRaid();
