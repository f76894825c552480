#pragma once

#include "core/modules/Module.h"

// The hall of fame: the heroes of the city and their stories.
struct CFameModuleFacade : Module<CFameModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace FameNote {
enum {
    ShowDoor = 1000,
    ShowHero = 1002,  // body: std::string, the hero's id
    ShowHall = 1003,  // body: the reply that lists the heroes
    Refused = 1013,   // whatever was asked for last

    ReadCelebrity = 1007,
    Donate = 1008,   // body: int, the diamonds
    GetRank = 1009,  // body: int, the asker's own mark
    GetHeroes = 1010,
    LookAtHero = 1011,
    GetLastWeekRank = 1012,
};
}
