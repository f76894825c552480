#pragma once

#include <string>

#include "core/model/CArmorEntity.h"

// The robot's way to its next level.
struct RobotExperience {
    std::string text;
    int percent = 0;  // above 100 when the robot can rise
};
RobotExperience robotExperience(const CArmorEntity& robot);

// What an upgrade adds, and its price.
struct UpgradeGains {
    int attack = 0, morale = 0, defence = 0;
    int diamonds = 0;
};
UpgradeGains nextNormalUpgrade(const CArmorEntity& robot);
UpgradeGains nextQuantumUpgrade(const CArmorEntity& robot);

// How often a weapon may be strengthened by a player of that level.
int strengtheningLimit(int playerLevel);

// What the next strengthening adds, and its price.
struct Strengthening {
    int attack = 0;  // percent
    int energy = 0;
    int spellRate = 0;
    int diamonds = 0;
};
Strengthening nextStrengthening(const CArmorChildEntity& weapon);
