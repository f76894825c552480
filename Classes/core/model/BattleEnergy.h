#pragma once

#include <string>

// How the player's energy is split among the three weapons of the battle armour, each named by its id.
struct BattleEnergy {
    std::string electric, magnetic, strength;
    int electricValue = 0, magneticValue = 0, strengthValue = 0;
};
