/*
 * Shows the robot's level and three weapons, and turns taps and drags into notes. One index ties
 * everything together: entry i of Widgets, entry i of WeaponModules and the i-th drag place mean
 * the same module. showRobot draws the whole page and ends in showModuleData, which also runs
 * alone when only the energies have changed. A drag alters nothing here; it asks for a new order,
 * and the page is redrawn when the robot changes.
 */
#include "equipment/personal/CPersonalRobotLayer.h"

#include <cstdint>

#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/model/BattleEnergy.h"
#include "core/model/WeaponModules.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"
#include "core/ui/ResourceUtil.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/PersonalProxies.h"
#include "equipment/personal/RobotRules.h"

namespace {

// The widgets of each module, in the order of the modules.
struct ModuleWidgets {
    // The entries below are filled by position and all are strings, so the compiler can't notice
    // two that have changed places.
    const char *button, *icon, *name, *power, *defence, *defenceBonus, *attackBonus;
};
// These names are looked up in the layout at run time, so change one only together with the
// widget's name there. The table needs an entry for every one of WeaponModules, as the loops below
// run to that size.
constexpr ModuleWidgets Widgets[] = {
    {"btn_waterfall", "waterfall_weapon_icon", "waterfall_weapon_label", "waterfall_warfare_label",
     "waterfall_defence_label", "waterfall_add_default", "water_zhannengjihua"},
    {"btn_forcefield", "forcefield_weapon_icon", "forcefield_weapon_label", "forcefield_warfare_label",
     "forcefield_defence_label", "forcefirld_add_defalut", "water_zhanneng_jihua"},
    {"btn_electricshock", "electricshock_weapon_icon", "electricshock_weapon_label",
     "electricshock_warfare_label", "electricshock_defence_label", "elect_add_value", "elect_zhannengjiahua"},
};

}  // namespace

bool CPersonalRobotLayer::init() {
    if (!PersonalScreen::init() || !load("PersonalRobotUI.json")) return false;
    bindButtons();
    // The order of these calls numbers the places, and dropped uses the numbers as indices into
    // WeaponModules.
    for (const ModuleWidgets& widgets : Widgets)
        addPlace(find<engine::ImageView>(widgets.icon), find<engine::Widget>(widgets.button));
    showRobot();
    onRobotChange([this] { showRobot(); });
    // The energies are set on another screen.
    onEvent(NetCode::G_SET_BATTLE_RESULT, [this] { showModuleData(); });
    return true;
}

void CPersonalRobotLayer::bindButtons() {
    onTap("btn_up", [this] {
        leave();
        feature::continueGuide();
    });
    // The robot's page is number 4 in a ring of four, so left gives (4 + 3 - 1) % 4 + 1 = 3, the
    // status, and right gives (4 + 3 + 1) % 4 + 1 = 1, the funds.
    onTap("btn_left", [this] { notify(PersonalNote::ShowPage, {}, pageBeside(PersonalStart::Robot, -1)); });
    onTap("btn_right", [this] { notify(PersonalNote::ShowPage, {}, pageBeside(PersonalStart::Robot, 1)); });
    onTap("btn_lookup", [this] { notify(PersonalNote::ShowQuickView); });
    onTap("btn_setbattle", [] {
        PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_SET_BATTLE, SetBattleStart::FromRobot);
    });
    onTap("up_button", [this] { notify(PersonalNote::ShowUpgrade); });
    for (std::size_t i = 0; i < WeaponModules.size(); ++i) {
        // Captures which member to read, not the weapon itself, so a tap after an exchange opens
        // the weapon that the module holds by then.
        onTap(Widgets[i].button, [this, part = WeaponModules[i].weapon] {
            notify(PersonalNote::ShowWeapon, &(robot().*part));
            feature::continueGuide();
        });
    }
}

void CPersonalRobotLayer::showRobot() {
    feature::setText(this, "robotlevel_label",
                     feature::languageText("PERSONAL_ARMOR_PLAYER_LEAVEL", robot().level));
    const RobotExperience experience = robotExperience(robot());
    feature::setText(this, "exp_label", experience.text);
    if (const auto slider = find<engine::Slider>("slider_level")) slider->setPercent(experience.percent);

    const auto upgrade = find<engine::Button>("up_button");
    feature::setUsable(upgrade, player().hasRobotUpEvent());
    constexpr int HighestLevel = 100;
    constexpr const char* Complete = "person_robot_can_up_no.png";
    // At the highest level one picture replaces those of all three button states, so the button
    // looks the same whether usable or not.
    if (upgrade && robot().level == HighestLevel) upgrade->setImages(Complete, Complete, Complete);
    showModuleData();
}

void CPersonalRobotLayer::showModuleData() {
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    for (std::size_t i = 0; i < WeaponModules.size(); ++i) {
        const WeaponModule& module = WeaponModules[i];
        const ModuleWidgets& widgets = Widgets[i];
        const CArmorChildEntity& weapon = robot().*module.weapon;
        const QVJson item = items.getSubDictionary(weapon.equipItemid);
        ResourceUtil::loadImg(find<engine::ImageView>(widgets.icon), item.getItemStringValue("ico"));
        feature::setText(this, widgets.name, item.getItemStringValue("name"));
        // attackIntensify is a percentage of the module's attack, and the division drops the
        // fraction: 150 of 2001 gives 3001. Widening comes before multiplying, because 150 *
        // 20,000,000 is already too large for a 32-bit int.
        const std::int64_t power = std::int64_t{weapon.attackIntensify} * (robot().*module.attack) / 100;
        feature::setText(this, widgets.power, std::to_string(power));
        feature::setText(this, widgets.defence, robot().*module.defend);
        feature::fillText(this, widgets.attackBonus, weapon.attackIntensify);
        feature::fillText(this, widgets.defenceBonus, weapon.defendAddition);
        if (const auto bonus = find<engine::Label>(widgets.defenceBonus))
            bonus->visible = weapon.defendAddition != 0;
    }
}

// The server decides: the pictures change places when its answer has come.
void CPersonalRobotLayer::dropped(int source, int target) {
    // Builds the wanted order on a copy of the ids: dropping place 0 on place 2 turns a, b, c into
    // c, b, a.
    std::array<std::string, WeaponModules.size()> ids;
    for (std::size_t i = 0; i < ids.size(); ++i) ids[i] = (robot().*WeaponModules[i].weapon).equipid;
    std::swap(ids[source], ids[target]);
    // Index 0 is magnetic, 1 strength and 2 electric, so this line relies on WeaponModules keeping
    // that order.
    const WeaponOrder order{.magnetic = ids[0], .strength = ids[1], .electric = ids[2]};
    notify(PersonalNote::MoveWeapons, &order);
}
