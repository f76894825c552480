#pragma once

#include <vector>

#include "core/feature/Questions.h"
#include "core/model/CArmorEntity.h"
#include "core/model/CItem.h"

namespace engine {
class Node;
}

// The craftsman drills holes into weapons, for crystals.
namespace drilling {

inline constexpr int Price = 100000;  // gold
inline const ItemListQuery Weapons{.slot = 99, .itemType = 3, .subtypes = {1}};

// How many more holes a weapon can take.
int freeHoles(const CArmorChildEntity& weapon);

// The weapons among the player's items, as far as the tables know them.
std::vector<CArmorChildEntity> weaponsOf(const std::vector<CItem>& items);

// Fills the widgets that tell of a weapon: "item_icon", "item_name" and "item_type" for the prefix "item_",
// and "surplus_count".
void showWeapon(const engine::Node& root, const std::string& prefix, const CArmorChildEntity& weapon);

}  // namespace drilling
