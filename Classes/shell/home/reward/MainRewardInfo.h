#pragma once

#include <string>
#include <vector>

// A row of the table of rewards: what there is to win, and when.
struct MainRewardInfo {
    struct Item {
        int id = 0;
        int count = 0;
        int rate = 0;  // percent of the draws that give it
        std::string icon, name;
    };

    std::string name;
    int condition = 0;  // the count at which it can be collected
    // Amounts, and the percent of the draws that give them.
    int gold = 0, goldRate = 0;
    int diamond = 0, diamondRate = 0;
    int credit = 0;
    std::vector<Item> items;
};

// What the server gave the player.
struct GrantedReward {
    struct Item {
        int id = 0;
        int count = 0;
    };

    int type = 0, id = 0;  // as in CRewardInfo; 0 for a gift bag
    int gold = 0, diamond = 0, coin = 0, credit = 0;
    std::vector<Item> items;
};

// One of the boxes that are opened when the reward for the time online is drawn.
struct DrawnReward {
    bool won = false;
    std::string info;
    int prize = 0;  // the amount, or the item's id
};
