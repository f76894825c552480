#include "equipment/personal/CPersonalWeaponsReplaceLayer.h"

#include "core/feature/Lists.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/WeaponUI.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/PersonalProxies.h"

bool CPersonalWeaponsReplaceLayer::init() {
    if (!WeaponScreen::init() || !load("RobotWeaponChangeUI.json")) return false;
    showMounted();
    feature::emptyList(*this, "list_view");
    onTap("btn_back", [this] { notifyWithWeapon(PersonalNote::ShowWeapon); });
    bindLeave();
    return true;
}

void CPersonalWeaponsReplaceLayer::onEnter() {
    WeaponScreen::onEnter();
    const ItemListQuery weapons{.itemType = 3, .subtypes = {1}};
    ask(Question::Items, weapons, [this](const std::vector<CItem>& items) {
        if (const auto list = find<engine::ListView>("list_view"))
            feature::fillRows(*list, items,
                              [this](engine::Widget& row, const CItem& item) { showRow(row, item); });
    });
}

void CPersonalWeaponsReplaceLayer::showMounted() {
    const QVJson item = tables_.item.getSubDictionary(weapon().equipItemid);
    const WeaponSupport support(tables_.itemSkill.getSubDictionary(weapon().equipItemid),
                                weapon().tolerantAddition);
    feature::setText(this, "label_name", weapon().name);
    feature::setText(this, "label_type", weapon().typeName);
    feature::setText(this, "module_name", weapon().partName);
    feature::fillText(this, "label_need", support.typeName(), support.required);
    feature::fillText(this, "label_attack_insty", weapon().attackIntensify);
    const auto kind = find<engine::Label>(support.type == WeaponSupport::Rage ? "label_rage" : "label_power");
    feature::fillText(this, "label_max", kind ? kind->text() : "", support.available(robot()));
    const auto bar = find<engine::ImageView>("img_bar");
    if (bar && !support.isMetBy(robot())) bar->loadFrame("line_red.png");

    const auto picture = find<engine::ImageView>("img_item");
    ResourceUtil::loadImg(picture, item.getItemStringValue("ico"), ResourceUtil::Icon::Big);
    feature::onQuietTap(picture, [this] { openCard(weapon()); });
}

void CPersonalWeaponsReplaceLayer::showRow(engine::Widget& row, const CItem& item) {
    const QVJson description = tables_.item.getSubDictionary(item.itemId);
    const WeaponSupport support(tables_.itemSkill.getSubDictionary(item.itemId), item.tolerantAddition);
    feature::setText(&row, "label_item_name", description.getItemStringValue("name"));
    ResourceUtil::setLabelColor(row.find<engine::Label>("label_item_name"), std::to_string(item.itemId));
    feature::setText(&row, "label_item_type", description.getItemStringValue("description"));
    feature::fillText(&row, "label_support", support.typeName(), support.required);

    const auto picture = row.find<engine::ImageView>("img_item");
    ResourceUtil::loadImg(picture, description.getItemStringValue("ico"));
    feature::onQuietTap(picture, [this, id = item.id] {
        ask(Question::Weapon, id, [this](const CArmorChildEntity& weapon) { openCard(weapon); });
    });

    const auto button = row.find<engine::Widget>("btn_confirm");
    feature::setUsable(button, support.isMetBy(robot()));
    feature::onTap(button, [this, id = item.id] { mount(id); });
}

void CPersonalWeaponsReplaceLayer::openCard(const CArmorChildEntity& weapon) {
    const auto card = engine::create<WeaponUI>(weapon, false);
    if (!card) return;
    addChild(card);
    for (const auto& button : {card->getChangeButton(), card->getEmbButton(), card->getQhButton()})
        feature::setUsable(button, false);
    card->setBackButtonCallback([card = card.get()] { card->removeFromParent(); });
}

void CPersonalWeaponsReplaceLayer::mount(const std::string& weapon) {
    const WeaponChange change{this->weapon().partType, weapon};
    notify(PersonalNote::ChangeWeapon, &change);
    feature::continueGuide();
}

void CPersonalWeaponsReplaceLayer::changeWeaponResult() {
    notifyWithWeapon(PersonalNote::ShowWeapon);
}
