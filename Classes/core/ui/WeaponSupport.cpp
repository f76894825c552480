#include "core/ui/WeaponSupport.h"

#include <algorithm>

#include "core/data/Clamped.h"
#include "core/feature/Texts.h"

WeaponSupport::WeaponSupport(const QVJson& row, int tolerantAddition)
    : type(row.getItemIntValue("status_type")), number(row.getItemIntValue("status_num")) {
    // Each whole hundred of tolerance takes the number off once.
    required = std::max(clamped(std::int64_t{number} * (1 + tolerantAddition / -100)), 0);
}

std::string WeaponSupport::typeName() const {
    return feature::languageText("SUPPORT_TYPE_" + std::to_string(type));
}

int WeaponSupport::available(const CArmorEntity& robot) const {
    return type == Power ? robot.attackPower + robot.useAttack : robot.moralePower;
}
