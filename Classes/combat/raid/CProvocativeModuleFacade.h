#pragma once

#include "core/modules/Module.h"

// Raids: the player sends the robot to rob another player's company.
struct CProvocativeModuleFacade : Module<CProvocativeModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace RaidNote {
enum {
    ShowDoor = 1000,
    ShowAttackers = 1001,
    ShowAreas = 1002,
    ShowCompanies = 1003,  // body: std::vector<RaidTarget>

    GetCompanies = 1004,  // body: int, the district
    Raid = 1005,          // body: std::string, the company's id
    RaidBegun = 1006,
    RaidResult = 1007,  // body: RaidResult
};
}
