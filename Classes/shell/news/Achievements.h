#pragma once

#include <compare>
#include <map>
#include <string>
#include <vector>

struct AchievementId {
    int type = 0;  // the group
    int id = 0;    // within the group
    auto operator<=>(const AchievementId&) const = default;
};

// As the server tells them, for those that the player has reached.
using AchievementStates = std::map<AchievementId, int>;

struct Achievement {
    enum State { NotReached = -1, RewardWaits = 0, RewardTaken = 1 };

    AchievementId key;
    std::string description;
    int gold = 0;
    int diamond = 0;
    int tab = 0;  // of the screen, 1 to 3
    int order = 0;
    int state = NotReached;

    std::string icon() const;
};

// Every achievement of the game with the player's state, in the order of the screen's tabs.
std::vector<Achievement> listAchievements(const AchievementStates& states);
