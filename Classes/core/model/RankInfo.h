#pragma once

#include <string>

// Another player as the fight screens know him: on a ranking list, or looked up as an opponent.
struct RankInfo {
    std::string playerid;
    int area = 0;
    std::string name;
    int rank = 0;
    int armorLevel = 0;
    int attackPower = 0;
    int moralePower = 0;
    int defendPower = 0;
    int win = 0;
    int lose = 0;
    int tie = 0;
    int magnetic = 0;
    int strength = 0;
    int electric = 0;
    std::string avatar;
};
