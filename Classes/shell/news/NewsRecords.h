#pragma once

#include <string>
#include <vector>

// The headline as the server tells it; its title and picture are in the table of news.
struct CityNewsInfo {
    std::string newsId;
    int enterpriseType = 0;  // the player's
    int effectType = 0;      // above 0: a red packet for those who work in such an enterprise
    std::vector<std::string> info;
};

// What was in the red packet.
struct RedPacket {
    int itemId = 0;
    int flag = 0;
};
