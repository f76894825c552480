#pragma once

#include <map>
#include <string>

// What the server tells of all leagues.
struct LeagueInfo {
    int day = 0;                                 // days until the player may join or change; 0: now
    std::map<std::string, std::string> members;  // how many each league has, by its id
};

// An offer on the consignment market.
struct ConsignmentInfo {
    std::string playerid, id;
    int itemid = 0;
    std::string playername;
    int price = 0;    // in diamonds
    int endtime = 0;  // seconds left
};
