#include "core/model/CArmorEntity.h"

#include <algorithm>
#include <limits>

#include "Common.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/LanguageManager.h"
#include "core/data/StringUtil.h"

namespace {

std::string weaponTypeName(int type) {
    static constexpr const char* KEYS[] = {"WEAPON_TYPE_STANDARD_WEAPON", "WEAPON_TYPE_ADVANCED_WEAPON",
                                           "WEAPON_TYPE_SET_WEAPONS",     "WEAPON_TYPE_UNIQUE_WEANPONS",
                                           "WEAPON_TYPE_GOD_WAR_WEAPONS", "WEAPON_TYPE_YOUTH_WEAPONS"};
    if (type < 0 || type >= static_cast<int>(std::size(KEYS))) return {};
    return LanguageManager::getInstance().getValue(KEYS[type]);
}

CWeaponSpell makeSpell(const proto::WeaponSpell& message, const QVJson& table) {
    const QVJson row = table.getSubDictionary(message.spellid());
    return {.spellid = message.spellid(),
            .name = row.getItemStringValue("name"),
            .title = row.getItemStringValue("title"),
            .needMorale = row.getItemIntValue("need_morale"),
            .description = row.getItemStringValue("description"),
            .rate = message.rate()};
}

CWeaponItem makeCrystal(const proto::WeaponItem& message, const QVJson& table) {
    const QVJson row = table.getSubDictionary(message.itemid());
    CWeaponItem crystal;
    copyBonuses(message, crystal);
    crystal.id = message.id();
    crystal.itemid = message.itemid();
    crystal.name = row.getItemStringValue("name");
    crystal.description = row.getItemStringValue("description");
    return crystal;
}

CArmorChildEntity makePart(const proto::ArmorChildEntity& message, const WeaponTables& tables, int type,
                           const char* nameKey) {
    CArmorChildEntity part(message, tables);
    part.partType = type;
    part.partName = LanguageManager::getInstance().getValue(nameKey);
    return part;
}

}  // namespace

WeaponTables WeaponTables::load() {
    const auto& config = ConfigManager::getInstance();
    return {config.getConfig(Res::DATA_ITEM_JSON), config.getConfig(Res::DATA_ITEM_SKILL_JSON),
            config.getConfig(Res::DATA_FIGHT_SKILL_JSON)};
}

CArmorChildEntity::CArmorChildEntity(const proto::ArmorChildEntity& message, const WeaponTables& tables)
    : equipid(message.equipid()),
      name(tables.item.getSubDictionary(message.equipitemid()).getItemStringValue("name")),
      equipItemid(message.equipitemid()),
      intensifyCount(message.intensifycount()) {
    copyBonuses(message, *this);
    if (const QVJson row = tables.itemSkill.getSubDictionary(equipItemid)) {
        type = row.getItemIntValue("type");
        typeName = weaponTypeName(type);
        slotCount = row.getItemIntValue("slot_count") + message.hole();
        intensifyMax = row.getItemIntValue("intensify_count");
    }
    for (const auto& spell : message.spell()) spells.push_back(makeSpell(spell, tables.fightSkill));
    for (const auto& crystal : message.item()) items.push_back(makeCrystal(crystal, tables.item));
}

CArmorEntity::CArmorEntity(const proto::ArmorEntity& message)
    : level(message.level()),
      exp(message.exp()),
      upgradeExp(static_cast<int>(
          std::min<std::int64_t>(experienceToRise(message.level()), std::numeric_limits<int>::max()))),
      attackPower(message.attackpower()),
      defendPower(message.defendpower()),
      moralePower(message.moralepower()),
      magneticAttack(message.magneticattack()),
      strengthAttack(message.strengthattack()),
      electricAttack(message.electricattack()),
      magneticDefend(message.magneticdefend()),
      strengthDefend(message.strengthdefend()),
      electricDefend(message.electricdefend()),
      queCount(message.quecount()),
      jueCount(message.juecount()) {
    copyBonuses(message, *this);
    const WeaponTables tables = WeaponTables::load();
    electric = makePart(message.electric(), tables, 1, "PERSONAL_SHOCK_MODULE");
    magnetic = makePart(message.magnetic(), tables, 2, "PERSONAL_STORMS_MODULE");
    strength = makePart(message.strength(), tables, 3, "PERSONAL_KINETIC_ENERGY_MODULES");
}

std::int64_t CArmorEntity::experienceToRise(int level) {
    const QVJson rows =
        ConfigManager::getInstance().getConfig(Res::DATA_ARMOR_UPGRADE_JSON).getSubDictionary("0");
    std::int64_t sum = 0;
    for (const std::string& key : rows.getAllMemberNames()) {
        const int row = StringUtil::getIntValue(key);
        if (row >= 1 && row <= level) sum += rows.getSubDictionary(key).getItemIntValue("exp");
    }
    return sum;
}
