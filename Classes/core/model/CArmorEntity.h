#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/data/QVJson.h"
#include "core/model/Bonuses.h"

namespace proto {
class ArmorChildEntity;
class ArmorEntity;
}  // namespace proto

// One spell of a weapon.
struct CWeaponSpell {
    int spellid = 0;
    std::string name;
    std::string title;
    int needMorale = 0;
    std::string description;
    int rate = 0;
};

// A crystal set in a weapon, or the miracle stone that protects it.
struct CWeaponItem : Bonuses {
    bool isMiracleStone() const { return itemid == 50003; }

    std::string id;
    int itemid = 0;
    std::string name;
    std::string description;
};

// The data tables that describe weapons, loaded together for one or several of them.
struct WeaponTables {
    static WeaponTables load();
    QVJson item;
    QVJson itemSkill;
    QVJson fightSkill;
};

// One weapon: a part of the player's armour, or a weapon shown on its own.
struct CArmorChildEntity : Bonuses {
    CArmorChildEntity() = default;
    CArmorChildEntity(const proto::ArmorChildEntity& reply, const WeaponTables& tables);

    std::string equipid;
    std::string name;
    int type = 0;
    std::string typeName;
    int slotCount = 0;
    int intensifyMax = 0;
    int equipItemid = 0;
    int intensifyCount = 0;
    std::vector<CWeaponSpell> spells;
    std::vector<CWeaponItem> items;
    std::string partName;
    int partType = 0;  // 1 electric, 2 magnetic, 3 strength; 0 outside an armour
};

// The player's battle armour with its three weapons.
struct CArmorEntity : Bonuses {
    CArmorEntity() = default;
    explicit CArmorEntity(const proto::ArmorEntity& reply);

    // The experience that an armour of this level needs in all to rise to the next one.
    static std::int64_t experienceToRise(int level);

    int level = 0;
    int exp = 0;
    int upgradeExp = 0;
    int attackPower = 0;
    int defendPower = 0;
    int moralePower = 0;
    int magneticAttack = 0;
    int strengthAttack = 0;
    int electricAttack = 0;
    int magneticDefend = 0;
    int strengthDefend = 0;
    int electricDefend = 0;
    int queCount = 0;
    int jueCount = 0;
    CArmorChildEntity electric;
    CArmorChildEntity magnetic;
    CArmorChildEntity strength;
};
