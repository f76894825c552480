#pragma once

#include <string>

#include "core/data/QVJson.h"
#include "core/model/CArmorEntity.h"

// What a weapon asks of the robot that is to carry it.
struct WeaponSupport {
    enum Type { Power = 3, Rage = 5 };

    // The row is the weapon's in the table of weapons.
    WeaponSupport(const QVJson& row, int tolerantAddition);

    std::string typeName() const;
    int available(const CArmorEntity& robot) const;
    bool isMetBy(const CArmorEntity& robot) const { return available(robot) >= required; }

    int type;
    int number;    // by the table
    int required;  // what is left of it
};
