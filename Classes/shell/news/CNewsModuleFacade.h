#pragma once

#include "core/modules/Module.h"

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

// The types that the module is started with, each for its first page.
namespace NewsStart {
enum { Headline = 1000, Trends = 1001, Achievements = 1003 };
}
