#pragma once

#include <initializer_list>
#include <string>

#include "core/model/RankInfo.h"
#include "engine/scene/Node.h"

// Cards that show another player's robot.

// Names and pictures of weapons, given by their items. The widgets are numbered from 1.
void showWeapons(const engine::Node& card, const std::string& names, const std::string& pictures,
                 std::initializer_list<int> weapons);

// Fills the layout CompanyStaffWeaponInfoUI.json.
void fillRobotCard(const engine::Node& card, const RankInfo& player);
