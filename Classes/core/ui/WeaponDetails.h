#pragma once

#include <vector>

#include "core/model/CArmorEntity.h"

namespace engine {
class ListView;
class Widget;
}  // namespace engine

// The scrolling part of a weapon's card: its bonuses, spells and crystals, and the suit it belongs to.
struct WeaponDetails {
    const CArmorChildEntity& weapon;
    const CArmorEntity& armour;  // the player's
    const WeaponTables& tables;

    std::vector<CWeaponItem> crystals() const;
    // The rows of the list are those of the card's layout.
    void fill(engine::ListView& list) const;

  private:
    bool hasWeaponInBody(int itemId) const;  // mounted on the player's armour
    void fillPowers(const engine::Widget& row) const;
    void fillSpells(engine::Widget& row) const;
    void fillRareBonuses(const engine::Widget& list) const;
    void fillCrystals(engine::Widget& row) const;
    void fillSuit(const engine::Widget& row) const;
};
