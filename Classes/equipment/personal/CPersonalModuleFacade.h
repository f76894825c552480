#pragma once

#include "core/modules/Module.h"
#include "core/modules/StartTypes.h"

// The player's own pages, and the battle robot with its three weapons.
struct CPersonalModuleFacade : Module<CPersonalModuleFacade> {
    static const ModuleTable& table();
};

// The type of the page that many steps on; the first four form a ring.
constexpr int pageBeside(PersonalStart::Page page, int steps) {
    return (page + 3 + steps) % 4 + 1;
}

// Notifications within the module. A weapon is a CArmorChildEntity, one of the three that the robot carries.
namespace PersonalNote {
enum {
    ShowPage = 1000,  // type: a PersonalStart; 1000 more is the notification that shows that page
    ShowFund = 1001,
    ShowCredit = 1002,
    ShowStatus = 1003,
    ShowRobot = 1004,
    ShowUpgrade = 1005,
    ShowWeapon = 1006,         // body: the weapon
    ShowChange = 1008,         // body: the weapon
    ShowStrengthening = 1010,  // body: the weapon
    ShowQuickView = 1012,
    ShowCrystals = 1013,  // body: the weapon

    UpgradeRobot = 1014,      // body: an int, the UpgradeType
    ChangeWeapon = 1015,      // body: the WeaponChange
    StrengthenWeapon = 1016,  // body: the weapon's id
    SetCrystal = 1019,        // body: the CrystalPlace
    MeltCrystal = 1020,       // body: the CrystalPlace
    MoveWeapons = 1021,       // body: the WeaponOrder
    PutStoneIn = 1022,        // body: the weapon's id

    StoneIsIn = 1023,  // body: the answer that came
};
}
