#pragma once

#include <string>
#include <vector>

struct RewardItem {
    int id = 0;
    int count = 0;
    int rate = 0;  // percent of the draws that give it
    std::string icon = {};
    std::string name = {};
};

// A reward as the player sees it. What was granted carries only its kind and the amounts.
struct MainRewardInfo {
    int id = 0;
    int condition = 0;  // the count at which it can be collected
    int type = 0;       // as in CRewardInfo
    std::string name;

    // Amounts, and the percent of the draws that give them.
    int gold = 0, goldRate = 0;
    int diamond = 0, diamondRate = 0;
    int coin = 0;
    int credit = 0;
    std::vector<RewardItem> items;
};

// One of the boxes that are opened when the reward for the time online is drawn.
struct DrawnReward {
    bool won = false;
    std::string info;
};
