#include "explore/explore/CExploreMyWeaponLayer.h"

#include "core/feature/Lists.h"
#include "core/ui/WeaponUI.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/Drilling.h"
#include "explore/explore/ExploreEvents.h"

bool CExploreMyWeaponLayer::init() {
    if (!Screen::init() || !load("ExploerDrillListUI.json")) return false;
    onTap("btn_back", [this] { returnToArea(LostAge); });
    onTap("return_home_btn", [this] { leave(); });
    if (const auto list = find<engine::ListView>("item_list"))
        list->setItemModel(find<engine::Widget>("item_panel"));
    return true;
}

void CExploreMyWeaponLayer::onEnter() {
    ExploreScreen::onEnter();
    ask(Question::Items, drilling::Weapons, [this](const std::vector<CItem>& items) { showWeapons(items); });
    // Without the list the player is still at the craftsman's, and can ask again.
    onceAnswered([this] {
        if (!isListed_) notify(ExploreNote::MeetCraftsman);
    });
}

void CExploreMyWeaponLayer::showWeapons(const std::vector<CItem>& items) {
    isListed_ = true;
    const auto list = find<engine::ListView>("item_list");
    if (!list) return;
    feature::fillRows(*list, drilling::weaponsOf(items),
                      [this](engine::Widget& row, const CArmorChildEntity& weapon) {
                          drilling::showWeapon(row, "item_", weapon);
                          const std::string id = weapon.equipid;
                          feature::onTap(std::static_pointer_cast<engine::Widget>(row.shared_from_this()),
                                         [this, id] { askForCard(id); });
                          const auto select = row.find<engine::Button>("btn_select");
                          feature::onTap(select, [this, id] { notify(ExploreNote::ShowDrilling, &id); });
                          if (!select || drilling::freeHoles(weapon) > 0) return;
                          select->setImages("enter_drill_unabel_btn.png", "enter_drill_unabel_btn.png");
                          feature::setUsable(select, false);
                      });
}

void CExploreMyWeaponLayer::askForCard(const std::string& weaponId) {
    ask(Question::Weapon, weaponId, [this](const CArmorChildEntity& weapon) { showCard(weapon); });
}

void CExploreMyWeaponLayer::showCard(const CArmorChildEntity& weapon) {
    constexpr int Card = 50;
    const auto card = engine::create<WeaponUI>(weapon, false);
    if (!card) return;
    addChild(card, 1, Card);
    card->setBackButtonCallback([this] { removeChildByTag(Card); });
    for (const auto& button : {card->getChangeButton(), card->getEmbButton(), card->getQhButton()})
        feature::setUsable(button, false);
}
