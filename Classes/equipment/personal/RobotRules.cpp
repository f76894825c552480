#include "equipment/personal/RobotRules.h"

#include <algorithm>
#include <cstdint>
#include <iterator>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/ui/WeaponSupport.h"

namespace {

constexpr int MostStrengthenings = 40;

QVJson rowOf(const char* table, int id) {
    return ConfigManager::getInstance().getConfig(table).getSubDictionary(id);
}

QVJson upgradeRow(const char* kind, int number) {
    return ConfigManager::getInstance()
        .getConfig(Res::DATA_ARMOR_UPGRADE_JSON)
        .getSubDictionary(kind)
        .getSubDictionary(number);
}

UpgradeGains readGains(const QVJson& row) {
    return {row.getItemIntValue("attack_power"), row.getItemIntValue("morale_power"),
            row.getItemIntValue("defend_power"), row.getItemIntValue("diamond")};
}

}  // namespace

RobotExperience robotExperience(const CArmorEntity& robot) {
    const std::int64_t gained = robot.exp - CArmorEntity::experienceToRise(robot.level - 1);
    const int needed = upgradeRow("0", robot.level).getItemIntValue("exp");
    RobotExperience shown{std::to_string(gained) + "/" + std::to_string(needed), robot.exp};
    if (robot.upgradeExp != 0) shown.percent = needed > 0 ? static_cast<int>(gained * 100 / needed) : 100;
    return shown;
}

UpgradeGains nextNormalUpgrade(const CArmorEntity& robot) {
    return readGains(upgradeRow("0", robot.level + 1));
}

UpgradeGains nextQuantumUpgrade(const CArmorEntity& robot) {
    return readGains(upgradeRow("1", robot.queCount + 1));
}

int strengtheningLimit(int playerLevel) {
    constexpr int Limits[] = {MostStrengthenings, 1, 2, 3, 4, 5, 6, 8, 10, 25};
    return playerLevel >= 0 && playerLevel < static_cast<int>(std::size(Limits)) ? Limits[playerLevel]
                                                                                 : MostStrengthenings;
}

Strengthening nextStrengthening(const CArmorChildEntity& weapon) {
    enum WeaponType { Advanced = 1, Unique = 3, Youth = 5 };
    const int number = weapon.intensifyCount + (weapon.intensifyCount < MostStrengthenings ? 1 : 0);
    Strengthening next{.diamonds =
                           rowOf(Res::DATA_ITEM_INTENSIFY_GOLD_JSON, number).getItemIntValue("diamond")};
    if (weapon.type == Youth) {
        const QVJson row = rowOf(Res::DATA_ITEM_INTENSIFY_JSON, number);
        next.attack = row.getItemIntValue("stimulate_power");
        next.energy = row.getItemIntValue("attacker_power_addition");
        next.spellRate = row.getItemIntValue("spell_rate_addition");
    }
    if (weapon.type == Advanced || weapon.type == Unique) {
        const int support =
            rowOf(Res::DATA_ITEM_SKILL_JSON, weapon.equipItemid).getItemIntValue("status_type");
        if (support == WeaponSupport::Power) next.attack = weapon.type == Advanced ? 7 : 10;
        if (support == WeaponSupport::Rage) next.spellRate = weapon.type == Advanced ? 10 : 15;
    }
    return next;
}
