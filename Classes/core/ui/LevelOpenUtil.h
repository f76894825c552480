#pragma once

#include <string>

#include "engine/ui/Widget.h"

class CNpc;

// What opens only from a certain player level; the numbers are those of the rows in level_model.json.
enum class ELevelOpen {
    TvIdiomQuiz = 1,
    GlobalRescue = 2,
    CapitalPatrol = 3,
    RaidHiring = 4,
    ExploreDesert = 5,
    ExploreAge = 6,
    AddFriend = 7,
    PrivateEnterprises = 8,
    MyStocks = 9,
    StockDuel = 10,
    TeachSkill = 11,
    Donation = 12,
    ConsignmentMarket = 13,
    FoundCompany = 14,
    FishTreasure = 15,
    RoomEscape = 16,
    LoveCinema = 17,
    LoveRestaurant = 18,
    LoveInternetCafe = 19,
    LoveAdventurePark = 20,
    LoveTravel = 21,
    BusinessDistrict = 22,
    JoinLeague = 23,
    TvSpotDifference = 24,
    BankSavings = 25,
    BullRace = 26,
    BankCredit = 27,
    RaidDefence = 28,
};

struct LevelOpenUtil {
    struct Requirement {
        int level = 0;
        std::string name;  // the feature's, as the player knows it
    };
    static Requirement getModelOpenLevel(ELevelOpen feature);
    static bool checkCurrentPlayerOpenModel(ELevelOpen feature);

    // True when the player's level is too low; the player is then told, and the caller stops.
    static bool isShowLevelTip(ELevelOpen feature);
    // Writes the level on the button's mark, or hides the mark when the feature is open.
    static void setLevelTipVisible(const std::shared_ptr<engine::Widget>& button, ELevelOpen feature,
                                   const std::string& mark = "iv_levelOpenbg");
    // For the rows of a list, which all have the same requirement.
    static void setLevelTipVisible(const std::shared_ptr<engine::Widget>& button, const Requirement& feature,
                                   const std::string& mark = "iv_levelOpenbg");

    // Shows the relationship's new level on the screen if the change of heat, which the NPC's record holds
    // already, has brought one.
    static void isSocialUpgrade(int heatChange, const CNpc& npc, engine::Node& screen);
    // The same when the server has told of the new level.
    static void setSocialUpgradeUI(engine::Node& screen, bool marriage);
};
