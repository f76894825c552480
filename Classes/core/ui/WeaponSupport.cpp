#include "core/ui/WeaponSupport.h"

#include <algorithm>
#include <cstdint>
#include <limits>

#include "core/feature/Texts.h"

WeaponSupport::WeaponSupport(const QVJson& row, int tolerantAddition)
    : type(row.getItemIntValue("status_type")), number(row.getItemIntValue("status_num")) {
    // Each whole hundred of tolerance takes the number off once.
    const std::int64_t left = std::int64_t{number} * (1 + tolerantAddition / -100);
    required = static_cast<int>(std::clamp<std::int64_t>(left, 0, std::numeric_limits<int>::max()));
}

std::string WeaponSupport::typeName() const {
    return feature::languageText("SUPPORT_TYPE_" + std::to_string(type));
}

int WeaponSupport::available(const CArmorEntity& robot) const {
    return type == Power ? robot.attackPower + robot.useAttack : robot.moralePower;
}
