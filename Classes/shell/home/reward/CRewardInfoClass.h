#pragma once

#include "shell/home/reward/MainRewardInfo.h"

// Reads the table of rewards.
struct CRewardInfoClass {
    // All zero, without a name, when the table has no such reward.
    static MainRewardInfo getRewardInfo(int type, int id);
    // Draws one of the prizes of a reward for the time online, and returns it among all that could have been
    // won. What the player gets is the server's decision: the draw counts only when that isn't among them.
    static std::vector<DrawnReward> randRewardInfo(int type, int id);
};
