#pragma once

#include <array>

#include "core/model/CArmorEntity.h"

// One of the three weapon modules of a battle armour.
struct WeaponModule {
    int type;          // as in fights, rewards and weapons
    const char* name;  // in the names of its pictures
    const char* titleKey;
    int CArmorEntity::*attack;  // its share of the armour's energy
    int CArmorEntity::*defend;
    CArmorChildEntity CArmorEntity::*weapon;
};

// In the order in which screens show them.
inline constexpr std::array<WeaponModule, 3> WeaponModules{{
    {2, "magnetic", "CPERSONAL_ROBOT_MODULE_WATERFAL_NAME", &CArmorEntity::magneticAttack,
     &CArmorEntity::magneticDefend, &CArmorEntity::magnetic},
    {3, "strength", "CPERSONAL_ROBOT_MODULE_ENERGY_NAME", &CArmorEntity::strengthAttack,
     &CArmorEntity::strengthDefend, &CArmorEntity::strength},
    {1, "electric", "CPERSONAL_ROBOT_MODULE_ELECTRIC_NAME", &CArmorEntity::electricAttack,
     &CArmorEntity::electricDefend, &CArmorEntity::electric},
}};

// Null for a type that is none.
constexpr const WeaponModule* findWeaponModule(int type) {
    for (const WeaponModule& module : WeaponModules)
        if (module.type == type) return &module;
    return nullptr;
}
