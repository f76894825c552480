#pragma once

#include "core/modules/Module.h"
#include "core/modules/StartTypes.h"

// Expeditions into two areas around the city. The server decides what the player meets there: a storyteller,
// news, a craftsman, an enemy or a treasure.
struct CExploreModuleFacade : Module<CExploreModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace ExploreNote {
enum {
    ShowEntrance = 2000,
    ShowArea = 2001,  // type: the area
    MeetStoryteller = 2003,
    MeetCraftsman = 2005,
    ShowWeapons = 2006,
    ShowDrilling = 2007,  // body: std::string, the weapon's id
    MeetEnemy = 2011,     // type: an EnemyKind
    FightAccepted = 2017,
    FightResult = 2018,  // body: FightResultData
    ShowWalk = 2020,     // body: ExploreEvent
    ShowNews = 2021,     // body: ExploreEvent
    Reward = 2023,       // body: the reply that holds it
    ShowStory = 2024,    // body: StoryChapter

    Explore = 2009,  // body: int, the area
    GetWeapons = 2012,
    GetCrystals = 2013,  // body: std::string, the weapon's id
    Drill = 2014,        // body: std::string, the weapon's id
    Fight = 2016,        // body: std::string, the enemy's number
    AddCount = 2019,
    ClaimReward = 2022,  // body: EventClaim
};
}
