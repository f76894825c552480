#include "core/ui/WeaponDetails.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Widgets.h"
#include "core/model/CItem.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"

namespace {

using feature::fillText;
using feature::setText;

enum Row { Powers, Spells, RareBonuses, Crystals, Suit };
constexpr int SuitWeapon = 2;
constexpr int CrystalPlaces = 5;
constexpr int SuitPartners = 2;
constexpr int SuitSpells = 2;
constexpr engine::Color Active{255, 255, 255};

std::string numbered(const char* name, int number) {
    return name + std::to_string(number);
}

// Makes room for a number of rows of a layout and returns their height.
float prepareRows(engine::ListView& list, const std::string& layout, std::size_t count) {
    const auto row = engine::loadLayout(layout);
    if (!row) return 0;
    list.setItemModel(row);
    const float height = row->size().height * static_cast<float>(count);
    list.setSize({list.size().width, height});
    return height;
}

// The other weapons of a suit, in the order of the table.
std::vector<int> suitPartners(int suit, int weapon) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_SKILL_TZ_JSON);
    std::vector<int> partners;
    for (const std::string& id : table.getAllMemberNames()) {
        const int itemId = StringUtil::getIntValue(id);
        if (itemId != weapon && table.getSubDictionary(id).getItemIntValue("suit_id", -1) == suit)
            partners.push_back(itemId);
    }
    partners.resize(std::min<std::size_t>(partners.size(), SuitPartners));
    return partners;
}

void activate(const engine::Node& root, std::string_view label) {
    if (auto found = root.find<engine::Label>(label)) found->color = Active;
}

}  // namespace

std::vector<CWeaponItem> WeaponDetails::crystals() const {
    std::vector<CWeaponItem> found;
    std::copy_if(weapon.items.begin(), weapon.items.end(), std::back_inserter(found),
                 [this](const CWeaponItem& item) {
                     const QVJson row = tables.item.getSubDictionary(item.itemid);
                     return row.getItemIntValue("type", -1) == 3 && row.getItemIntValue("sub_type", -1) == 0;
                 });
    return found;
}

bool WeaponDetails::hasWeaponInBody(int itemId) const {
    return itemId == armour.electric.equipItemid || itemId == armour.magnetic.equipItemid ||
           itemId == armour.strength.equipItemid;
}

void WeaponDetails::fill(engine::ListView& list) const {
    if (auto row = list.item(Powers)) fillPowers(*row);
    if (auto row = list.item(Spells)) fillSpells(*row);
    fillRareBonuses(list);
    if (auto row = list.item(Crystals)) fillCrystals(*row);
    if (weapon.type != SuitWeapon)
        list.removeItem(Suit);
    else if (auto row = list.item(Suit))
        fillSuit(*row);
    list.layOut();  // the rows have new heights
}

void WeaponDetails::fillPowers(const engine::Widget& row) const {
    setText(&row, "label_armor_power_value", armour.useAttack);
    setText(&row, "label_attack_power_value", weapon.useAttack);
    fillText(&row, "label_jh_value", weapon.attackIntensify);
}

void WeaponDetails::fillSpells(engine::Widget& row) const {
    setText(&row, "label_armor_rage_value", armour.moralePower);
    const auto list = row.find<engine::ListView>("list_spell");
    if (!list) return;
    const float height =
        prepareRows(*list, "FightSpellItemUI.json", std::max<std::size_t>(weapon.spells.size(), 1));
    row.setSize({row.size().width, height});
    for (const CWeaponSpell& spell : weapon.spells) {
        const auto item = list->pushBackDefaultItem();
        fillText(item.get(), "label_name", spell.name, spell.needMorale);
        setText(item.get(), "label_desc", engine::formatText(spell.description, spell.rate));
    }
}

void WeaponDetails::fillRareBonuses(const engine::Widget& list) const {
    fillText(&list, "label_attr_exp_value", weapon.expAddition);
    fillText(&list, "label_attr_wealth_value", weapon.wealthAddition);
    fillText(&list, "label_attr_rage_value", weapon.moraleAddition);
    fillText(&list, "label_attr_repaire_value", weapon.repairAddition);
}

void WeaponDetails::fillCrystals(engine::Widget& row) const {
    for (int place = 1; place <= CrystalPlaces; place++) {
        if (auto icon = row.find<engine::ImageView>(numbered("icon", place))) icon->visible = false;
        if (place > weapon.slotCount) continue;
        if (auto slot = row.find<engine::ImageView>(numbered("img_bg", place)))
            slot->loadFrame("common_kong_s.png");
    }

    const auto list = row.find<engine::ListView>("list_crystal");
    if (!list) return;
    const auto set = crystals();
    constexpr float RoomForSlots = 100;
    const float height = prepareRows(*list, "CrystalItemUI.json", set.size());
    row.setSize({row.size().width, height + RoomForSlots});

    const QVJson effects = ConfigManager::getInstance().getConfig(Res::DATA_CRYSTAL_EFFECT_INFO_JSON);
    int place = 0;
    for (const CWeaponItem& crystal : set) {
        const QVJson description = tables.item.getSubDictionary(crystal.itemid);
        CItem item;
        static_cast<Bonuses&>(item) = crystal;
        const auto shown = list->pushBackDefaultItem();
        setText(shown.get(), "label_name", description.getItemStringValue("name"));
        setText(shown.get(), "label_desc", item.getCrystalAdditionDescription(effects));

        if (++place > CrystalPlaces) continue;
        const auto icon = row.find<engine::ImageView>(numbered("icon", place));
        ResourceUtil::loadImg(icon, description.getItemStringValue("ico"));
        if (icon) icon->visible = true;
    }
}

void WeaponDetails::fillSuit(const engine::Widget& row) const {
    const int suit = tables.itemSkill.getSubDictionary(weapon.equipItemid).getItemIntValue("suit_id");
    const auto partners = suitPartners(suit, weapon.equipItemid);
    for (int i = 0; i < SuitPartners; i++) {
        const std::string label = numbered("label_name", i + 1);
        if (i >= static_cast<int>(partners.size())) {
            setText(&row, label, "");
            continue;
        }
        fillText(&row, label, tables.item.getSubDictionary(partners[i]).getItemStringValue("name"));
        if (hasWeaponInBody(partners[i])) activate(row, label);
    }

    const QVJson bonus =
        ConfigManager::getInstance().getConfig(Res::DATA_ITEM_SUIT_JSON).getSubDictionary(suit);
    const bool isActive = !partners.empty() && hasWeaponInBody(partners.back());
    fillText(&row, "label_power", bonus.getItemIntValue("attack_power"));
    fillText(&row, "label_jh", bonus.getItemIntValue("stimulate_power"));
    if (isActive) {
        activate(row, "label_power");
        activate(row, "label_jh");
    }
    for (int i = 1; i <= SuitSpells; i++) {
        const auto panel = row.find<engine::Widget>(numbered("panel_spell", i));
        if (!panel) continue;
        const std::string key = numbered("spell", i);
        const int spell = bonus.getItemIntValue(key);
        feature::setShown(panel, spell > 0);
        if (spell <= 0) continue;
        const QVJson description = tables.fightSkill.getSubDictionary(spell);
        fillText(panel.get(), "label_name", description.getItemStringValue("name"),
                 description.getItemIntValue("need_morale"));
        setText(panel.get(), "label_desc",
                engine::formatText(description.getItemStringValue("description"),
                                   bonus.getItemIntValue(key + "_rate")));
        if (isActive) {
            activate(*panel, "label_name");
            activate(*panel, "label_desc");
        }
    }
}
