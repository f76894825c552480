/*
 * Turns the server's armour and weapon messages into the model's structs. An armour's constructor
 * limits the numbers of its message, loads the data tables once and has makePart build the three
 * weapons from them. Each weapon limits its own numbers, then joins what the server sent (ids,
 * counts, bonuses) with what the tables hold for its item id (names, type, slots). Spells and
 * crystals are joined with their table rows in the same way.
 */
#include "core/model/CArmorEntity.h"

#include <algorithm>

#include "Common.pb.h"
#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/data/LanguageManager.h"
#include "core/data/StringUtil.h"

namespace {

// Numbers from the server can be anything. Those of weapons and robots are added up in many places, so they
// are kept where the sum of a few of them is still an int.
template <class Message>
Message withinReason(Message message) {
    // Four numbers at this limit add up to 2,000,000,000, which still fits an int; a fifth would
    // overflow it.
    constexpr int Most = 500'000'000;
    const auto* access = message.GetReflection();
    const auto* type = message.GetDescriptor();
    for (int i = 0; i < type->field_count(); ++i) {
        const auto* field = type->field(i);
        // Only the message's own single int32 fields are limited. Nested messages are passed over
        // here, so each weapon inside an armour gets its own pass in the CArmorChildEntity
        // constructor.
        if (field->is_repeated() || field->cpp_type() != field->CPPTYPE_INT32) continue;
        access->SetInt32(&message, field, std::clamp(access->GetInt32(message, field), -Most, Most));
    }
    return message;
}

std::string weaponTypeName(int type) {
    static constexpr const char* Keys[] = {"WEAPON_TYPE_STANDARD_WEAPON", "WEAPON_TYPE_ADVANCED_WEAPON",
                                           "WEAPON_TYPE_SET_WEAPONS",     "WEAPON_TYPE_UNIQUE_WEANPONS",
                                           "WEAPON_TYPE_GOD_WAR_WEAPONS", "WEAPON_TYPE_YOUTH_WEAPONS"};
    // The type is an index from 0, so 5 is the last key, while -1 or 6 gives an empty name. The
    // keys must stay in the order of the type numbers, and their spelling is what the language
    // table is asked for.
    if (type < 0 || type >= static_cast<int>(std::size(Keys))) return {};
    return LanguageManager::getInstance().getValue(Keys[type]);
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
    // All three members have the same type, so a swap would still compile: the order must be that
    // of the declaration, item, itemSkill, fightSkill.
    return {config.getConfig(Res::DATA_ITEM_JSON), config.getConfig(Res::DATA_ITEM_SKILL_JSON),
            config.getConfig(Res::DATA_FIGHT_SKILL_JSON)};
}

CArmorChildEntity::CArmorChildEntity(const proto::ArmorChildEntity& reply, const WeaponTables& tables) {
    const auto message = withinReason(reply);
    equipid = message.equipid();
    equipItemid = message.equipitemid();
    name = tables.item.getSubDictionary(equipItemid).getItemStringValue("name");
    intensifyCount = message.intensifycount();
    copyBonuses(message, *this);
    // Without a row for the item, type, slotCount and intensifyMax stay 0 and typeName stays
    // empty. As 0 is also a valid type, the empty typeName tells the two apart.
    if (const QVJson row = tables.itemSkill.getSubDictionary(equipItemid)) {
        type = row.getItemIntValue("type");
        typeName = weaponTypeName(type);
        // The table gives the slots that the item type starts with, and the server's holes are
        // added to them: 2 in the table and a hole of 1 make 3.
        slotCount = row.getItemIntValue("slot_count") + message.hole();
        intensifyMax = row.getItemIntValue("intensify_count");
    }
    for (const auto& spell : message.spell()) spells.push_back(makeSpell(spell, tables.fightSkill));
    for (const auto& crystal : message.item()) items.push_back(makeCrystal(crystal, tables.item));
}

CArmorEntity::CArmorEntity(const proto::ArmorEntity& reply) {
    const auto message = withinReason(reply);
    level = message.level();
    exp = message.exp();
    // The sum is 64 bits wide and the field an int, so it is clamped before it is stored.
    upgradeExp = clamped(experienceToRise(level));
    attackPower = message.attackpower();
    defendPower = message.defendpower();
    moralePower = message.moralepower();
    magneticAttack = message.magneticattack();
    strengthAttack = message.strengthattack();
    electricAttack = message.electricattack();
    magneticDefend = message.magneticdefend();
    strengthDefend = message.strengthdefend();
    electricDefend = message.electricdefend();
    queCount = message.quecount();
    jueCount = message.juecount();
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
        // Adds up rows 1 to level, so the order of the keys doesn't matter. If rows 1, 2 and 3 ask
        // for 100, 200 and 300, level 2 gives 300 and level 0 gives 0.
        if (row >= 1 && row <= level) sum += rows.getSubDictionary(key).getItemIntValue("exp");
    }
    return sum;
}
