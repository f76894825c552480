#pragma once

#include <string>

// How the player's energy is split among the three weapons of the battle armour, each named by its id.
struct BattleEnergy {
    std::string electric, magnetic, strength;
    int electricValue = 0, magneticValue = 0, strengthValue = 0;
};

// The type of PipeCode::P_SHOW_SET_BATTLE with which the robot's own screen opens the split. There it stays
// open once saved; from anywhere else it leads on to a fight, and closes.
inline constexpr int SetBattleFromRobot = 1000;
