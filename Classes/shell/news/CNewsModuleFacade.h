#pragma once

#include "core/modules/Module.h"
#include "core/modules/StartTypes.h"

// The player's newspaper: the headline, today's trends of the city and the achievements, pages that lead to
// each other.
struct CNewsModuleFacade : Module<CNewsModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace NewsNote {
enum {
    ShowHeadline = 1000,
    ShowTrends = 1001,
    ShowAchievements = 1002,
    GetHeadline = 1004,
    GetAchievements = 1006,
    ClaimAchievement = 1007,
    ClaimRedPacket = 1008,
    AchievementClaimed = 1009,
    RedPacketClaimed = 1010,
};
}
