/*
 * Fills a page with the robot's level and experience, its summed values and a row for each weapon
 * module. init loads the layout, draws once and registers the same drawing for robot changes, so
 * showRobot has to set again whatever can differ between two states of the robot. The numbers come
 * from robot(), while the item tables add the pictures and the weapon types.
 */
#include "equipment/personal/CPersonalEquipQuickViewLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/WeaponSupport.h"
#include "engine/base/Log.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/RobotRules.h"

namespace {

std::string percentText(int value) {
    return std::to_string(value) + "%";
}

void showSpells(const engine::Widget& row, const CArmorChildEntity& weapon) {
    int place = 0;
    for (const CWeaponSpell& spell : weapon.spells) {
        // The place goes up before the label is looked up, so a missing label costs that one spell
        // alone: without label_skill_2 the third spell still lands in label_skill_3.
        const auto label = row.findOptional<engine::Label>("label_skill_" + std::to_string(++place));
        if (!label) {
            engine::log("get skill label failed!");
            continue;
        }
        label->setText(spell.name);
        label->visible = true;
    }
}

void showModule(const engine::Widget& row, const CArmorChildEntity& weapon) {
    const ConfigManager& tables = ConfigManager::getInstance();
    const QVJson item = tables.getConfig(Res::DATA_ITEM_JSON).getSubDictionary(weapon.equipItemid);
    const WeaponSupport support(
        tables.getConfig(Res::DATA_ITEM_SKILL_JSON).getSubDictionary(weapon.equipItemid),
        weapon.tolerantAddition);
    ResourceUtil::loadImg(row.find<engine::ImageView>("img_weapon"), item.getItemStringValue("ico"));
    feature::setText(&row, "label_name", weapon.name);
    ResourceUtil::setLabelColor(row.find<engine::Label>("label_name"), std::to_string(weapon.equipItemid));
    feature::setText(&row, "label_attack_value", percentText(weapon.attackIntensify));
    feature::setText(&row, "label_total_value", weapon.useAttack);
    feature::setText(&row, "label_type", support.typeName());
    // Power is green and all other types share one cyan, so a new type turns cyan unless it is
    // named here.
    if (const auto type = row.find<engine::Label>("label_type"))
        type->color =
            support.type == WeaponSupport::Power ? engine::Color{42, 255, 0} : engine::Color{1, 230, 233};
    feature::setText(&row, "label_type_value", support.required);
    feature::setText(&row, "label_module", weapon.partName);
    showSpells(row, weapon);
}

}  // namespace

bool CPersonalEquipQuickViewLayer::init() {
    // Nothing is bound or drawn until the base screen and the layout are both ready, since the
    // calls below find their widgets by name.
    if (!PersonalScreen::init() || !load("RobotInfoUI.json")) return false;
    onTap("btn_back", [this] { notify(PersonalNote::ShowRobot); });
    feature::emptyList(*this, "robot_info_list");
    showRobot();
    onRobotChange([this] { showRobot(); });
    return true;
}

void CPersonalEquipQuickViewLayer::showRobot() {
    feature::setText(this, "level_title_label",
                     feature::languageText("PERSONAL_ARMOR_PLAYER_LEAVEL", robot().level));
    const RobotExperience experience = robotExperience(robot());
    feature::setText(this, "exp_level", experience.text);
    if (const auto slider = find<engine::Slider>("slider_level")) slider->setPercent(experience.percent);
    showTotals();
    showModules();
}

void CPersonalEquipQuickViewLayer::showTotals() {
    // Defence is the robot's own power plus the additions of its three weapons: 200 with additions
    // of 10, 0 and 25 shows 235. The weapons are named one by one here, so a change to
    // WeaponModules alters the rows below but not this sum.
    const int defence = robot().defendPower + robot().electric.defendAddition +
                        robot().magnetic.defendAddition + robot().strength.defendAddition;
    feature::setText(this, "label_attack_num_value", robot().attackPower + robot().useAttack);
    feature::setText(this, "label_defense_value", defence);
    feature::setText(this, "label_rage_value", robot().moralePower);
    feature::setText(this, "label_kr_value", percentText(robot().tolerantAddition));
    feature::setText(this, "label_exp_value", percentText(robot().expAddition));
    feature::setText(this, "label_gold_value", percentText(robot().wealthAddition));
    feature::setText(this, "label_xf_value", percentText(robot().repairAddition));
    feature::setText(this, "label_zs_value", percentText(robot().moraleAddition));
    feature::setText(this, "label_rate_value", percentText(robot().fightSkillRate));
}

void CPersonalEquipQuickViewLayer::showModules() {
    const auto list = find<engine::ListView>("robot_info_list");
    if (!list) return;
    // The module holds a pointer to a member, so the row reads the weapon from the robot as it is
    // at this moment.
    feature::fillRows(*list, WeaponModules, [this](engine::Widget& row, const WeaponModule& module) {
        showModule(row, robot().*module.weapon);
    });
}
