/*
 * Builds one panel for each weapon module and keeps sliders, labels and the confirm button in step
 * with split_. Sliders, step buttons, reset and auto-set all change split_ first, then the
 * sliders, then call showEnergies(), which reads the sliders' positions. Dragging an icon swaps
 * weapons and leaves the energies alone. Confirming sends the split to the mediator, and
 * setBattleParamsSuccess() runs once the answer has come.
 */
#include "combat/battle/SetBattleAttackLayer.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>

#include "combat/battle/CBattleMediator.h"
#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Questions.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/BattleEnergy.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/WeaponModules.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"
#include "core/platform/ResolutionAdapter.h"
#include "core/ui/GameScene.h"
#include "core/ui/ResourceUtil.h"
#include "engine/services/NotificationCenter.h"

namespace {

std::string barFrame(const WeaponModule& module) {
    return engine::formatText("personal_%s_value_img.png", module.name);
}
std::string ballFrame(const WeaponModule& module) {
    return engine::formatText("personal_%s_slider_img.png", module.name);
}

// How far from the slider's middle its ball is at that share; the energy is written over the ball.
float ballOffset(int percent) {
    const auto widthOf = [](const std::string& frame) {
        return engine::SpriteFrames::instance().sizeOf(frame).width;
    };
    const float farthest =
        (widthOf(barFrame(WeaponModules[0])) - widthOf(ballFrame(WeaponModules[0]))) * 0.5f + 4.5f;
    // Linear in the percentage: 0 gives -farthest, 50 gives 0 and 100 gives +farthest.
    return farthest / 50 * static_cast<float>(percent) - farthest;
}

// Runs until the node's actions are stopped, which may leave it at a scale between 1 and 1.5.
void pulse(engine::Node& node) {
    node.run(engine::repeatForever(
        engine::sequence({engine::scaleTo(0.5f, 1.5f, 1.5f), engine::scaleTo(0.5f, 1, 1)})));
}

}  // namespace

bool SetBattleAttackLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !DragScreen::init() || !load("SetBattleUI.json")) return false;

    const CArmorEntity& armour = player->armorInfo;
    // The total is the unspent attack power plus what is already used, added in 64 bits and
    // clamped to int. It must be set before addModule(), which takes each slider's first position
    // from it.
    split_ = {
        clamped(std::int64_t{armour.attackPower} + armour.useAttack),
        {armour.*WeaponModules[0].attack, armour.*WeaponModules[1].attack, armour.*WeaponModules[2].attack}};
    for (int i = 0; i < EnergySplit::Modules; ++i) addModule(i, armour);
    // Places are added in module order, because dropped() uses its source and target as indices
    // into modules_.
    for (const Module& module : modules_) addPlace(module.icon, module.icon);
    // The first display rounds effective energy down, while later refreshes use the default and
    // round up.
    showEnergies(Rounding::Down);

    onTap("btn_back", [this] {
        removeFromParent();
        engine::NotificationCenter::instance().post(NetCode::G_SET_BATTLE_RESULT);
    });
    onTap("btn_battleinfo", [this] { showBattleInfo(); });
    feature::setShown(find<engine::Widget>("btn_battleinfo"), type_ == SetBattleStart::FromRobot);
    // Every module falls back to the smallest share, so the rest becomes surplus and has to be
    // given out again before confirming.
    onTap("btn_reset", [this] {
        split_.reset();
        for (int i = 0; i < EnergySplit::Modules; ++i) showSlider(i, split_.percent(i));
        showEnergies();
    });
    // Draws 20 to 44% for the first module and 20 to 34% for the second, which leaves the third
    // between 22 and 60%.
    onTap("btn_autoset",
          [this] { spread(20 + static_cast<int>(lrand48() % 25), 20 + static_cast<int>(lrand48() % 15)); });
    onTap("btn_confirm", [this] { confirm(); });
    return true;
}

void SetBattleAttackLayer::onEnter() {
    DragScreen::onEnter();
    engine::NotificationCenter::instance().add(weak_from_this(), NetCode::G_SETTINGBATTLEATTACK,
                                               [this](engine::AnyRef object) {
                                                   const auto* percents = object.as<const std::vector<int>>();
                                                   // Three percentages are required but only two are
                                                   // read, since spread() works out the third as the
                                                   // remainder.
                                                   if (percents && percents->size() > 2)
                                                       spread((*percents)[0], (*percents)[1]);
                                               });
}

// Leaves the module's pointers null if its panel can't be loaded, so later code has to check them.
void SetBattleAttackLayer::addModule(int index, const CArmorEntity& armour) {
    const WeaponModule& row = WeaponModules[index];
    Module& module = modules_[index];
    module.panel = load("SetBattleModuleUI.json");
    if (!module.panel) return;

    // The panels lie over each other's upper halves, a fifth of the screen apart.
    const float top = ResolutionAdapter::getInstance().topY;
    // With top at 1000, the panels' upper edges lie at 1200, 1000 and 800.
    const float y = top + top / 5 * static_cast<float>(1 - index);
    module.panel->setAnchor({0, 1});
    module.panel->setPosition({0, y});
    if (index == 0) {
        const int signPlace = static_cast<int>(y);  // for the tutorial
        // Passes the address of a local, so an observer has to read the value during the post.
        engine::NotificationCenter::instance().post("TEMPPOINT", &signPlace);
    }

    const CArmorChildEntity& part = armour.*row.weapon;
    const QVJson item =
        ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(part.equipItemid);
    // The defence comes from the armour's field for this module, not from the part, but it is
    // stored with the weapon and moves with it on a drop.
    module.weapon = {part.equipid, part.name, item.getItemStringValue("ico"), armour.*row.defend,
                     part.attackIntensify};
    module.icon = module.panel->find<engine::ImageView>("waterfall_weapon_icon");
    module.slider = module.panel->find<engine::Slider>("slider_waterfall");
    feature::setText(module.panel.get(), "waterfall_module_label", feature::languageText(row.titleKey));
    showWeapon(module);
    bindStep(index, "energy_add_button", 1);
    bindStep(index, "energy_sub_button", -1);
    if (!module.slider) return;
    module.slider->barImage = barFrame(row);
    module.slider->ballImage = ballFrame(row);
    // Set before the handler is attached, so that placing the slider can't come back through
    // slide() and alter the stored energy.
    module.slider->setPercent(split_.percent(index));
    module.slider->onPercentChanged(
        [this, index](engine::Slider& slider) { slide(index, slider.percent()); });
}

// A touch moves one point; held, the button moves the slider faster and faster.
void SetBattleAttackLayer::bindStep(int index, const char* button, int direction) {
    // The panel is not checked here; addModule() calls this only after it has loaded.
    const auto found = modules_[index].panel->find<engine::Widget>(button);
    if (!found) return;
    found->onTouch([this, index, direction](engine::Widget&, engine::TouchEvent event) {
        // Small finger movements must not stop a running hold, so they return before the timer is
        // cancelled. Every other event cancels it, and a touch that neither begins nor ends does
        // nothing more.
        if (event == engine::TouchEvent::Moved) return;
        cancelTimer("hold");
        if (event == engine::TouchEvent::Began) {
            holdStep_ = 1;
            every("hold", 0.2f, [this, index, direction] { hold(index, direction); });
        } else if (event == engine::TouchEvent::Ended) {
            // Release moves one point even after a hold. Points are finer than the slider's
            // percentages, so the total can be given out exactly.
            direction > 0 ? split_.add(index) : split_.take(index);
            showSlider(index, split_.percent(index));
            showEnergies();
        }
    });
}

// Runs every 0.2 seconds while the button is down. The step grows by one each time up to 10, so
// from 50% the slider asks for 51, 53, 56 and then 60%.
void SetBattleAttackLayer::hold(int index, int direction) {
    constexpr int Fastest = 10;
    const auto& slider = modules_[index].slider;
    if (!slider) return;
    slide(index, std::clamp(slider->percent() + direction * holdStep_, 0, 100));
    holdStep_ = std::min(holdStep_ + 1, Fastest);
}

void SetBattleAttackLayer::slide(int index, int percent) {
    // The split may grant less than was asked, and the slider then goes back to the granted share.
    showSlider(index, split_.slideTo(index, percent));
    showEnergies();
}

void SetBattleAttackLayer::spread(int firstPercent, int secondPercent) {
    // The third module also takes what rounding leaves: 33% and 33% of 100 points give 33, 33 and
    // 34, and of 999 give 329, 329 and 341. The surplus is therefore 0 and the split can be
    // confirmed. Smallest is not enforced here.
    split_.spread(firstPercent, secondPercent);
    // As they were drawn: a percentage of the rounded energy may be one less.
    showSlider(0, firstPercent);
    showSlider(1, secondPercent);
    showSlider(2, 100 - firstPercent - secondPercent);
    showEnergies();
}

void SetBattleAttackLayer::showSlider(int index, int percent) {
    if (modules_[index].slider) modules_[index].slider->setPercent(percent);
}

void SetBattleAttackLayer::showWeapon(const Module& module) {
    const engine::Widget* panel = module.panel.get();
    feature::setText(panel, "waterfall_weapon_name_label", module.weapon.name);
    feature::setText(
        panel, "waterfall_defence_label",
        feature::languageText("CPERSONAL_ROBOT_DEFENSE_INFO") + std::to_string(module.weapon.defence));
    feature::setText(panel, "energy_value_label", std::to_string(module.weapon.intensify) + "%");
    ResourceUtil::loadImg(module.icon, module.weapon.icon);
}

// Refreshes all three panels, since one change of the split also changes the surplus the others
// can draw on. Sliders must already be set, as the energy label is placed by the slider's
// percentage.
void SetBattleAttackLayer::showEnergies(Rounding rounding) {
    for (int i = 0; i < EnergySplit::Modules; ++i) {
        const Module& module = modules_[i];
        const engine::Widget* panel = module.panel.get();
        const std::int64_t hundredfold = std::int64_t{module.weapon.intensify} * split_[i];
        // Adding 99 before the division rounds up: 33% of 50 points is 1650 hundredths, shown as
        // 17, or as 16 when rounding down.
        const std::int64_t effective = (hundredfold + (rounding == Rounding::Up ? 99 : 0)) / 100;
        feature::setText(panel, "waterfall_total_energy_label", std::to_string(effective));
        feature::setText(panel, "waterfall_energy_label", split_[i]);
        const auto label = panel ? panel->find<engine::Label>("waterfall_energy_label") : nullptr;
        if (label && module.slider)
            label->setPosition({ballOffset(module.slider->percent()), label->position().y});
    }
    showSurplus();
}

// Only a split that gives out everything can be saved.
void SetBattleAttackLayer::showSurplus() {
    // A negative surplus, when modules hold more than the total, also counts as incomplete, though
    // the label then shows 0.
    const bool complete = split_.surplus() == 0;
    feature::setUsable(find<engine::Widget>("btn_confirm"), complete);
    const auto label = find<engine::Label>("surplus_value_label");
    if (!label) return;
    label->setText(std::to_string(std::max(split_.surplus(), 0)));
    label->color = complete ? engine::Color{255, 0, 0} : engine::Color{255, 255, 255};
    // This runs at every refresh, so the old pulse is stopped first or several would run at once.
    // The scale is reset because the pulse may have stopped halfway.
    label->stopActions();
    label->setScale(1);
    if (complete) pulse(*label);
}

void SetBattleAttackLayer::confirm() {
    // Checks the split itself rather than rely on the button having been disabled.
    if (split_.surplus() != 0) return;
    // Module 0 is magnetic, 1 strength and 2 electric. The weapon now lying in a module is paired
    // with that module's energy, so ids and values must use the same index.
    const BattleEnergy energy{.electric = modules_[2].weapon.id,
                              .magnetic = modules_[0].weapon.id,
                              .strength = modules_[1].weapon.id,
                              .electricValue = split_[2],
                              .magneticValue = split_[0],
                              .strengthValue = split_[1]};
    notify(BattleNote::SaveEnergy, &energy);
    feature::continueGuide();
}

// Opened from the robot, the screen stays and shows a prompt; otherwise it closes itself.
void SetBattleAttackLayer::setBattleParamsSuccess() {
    if (type_ == SetBattleStart::FromRobot)
        feature::showPrompt("PERSONAL_BATTLE_SET_TIP_INFO");
    else
        removeFromParent();
}

void SetBattleAttackLayer::showBattleInfo() {
    const std::shared_ptr<engine::Widget> info =
        openPrompt("RobotSetBattleInfoUI.json")
            .onTap("btn_back", [this] { closePopup(); })
            .onTap("return_home_btn", [this] {
                // Leaves this screen, the view in the Second slot and the Personal module. The
                // calls after the removal use no member, as this object may no longer exist.
                removeFromParent();
                GameScene::getInstance()->removeView(static_cast<int>(feature::ViewSlot::Second));
                PipeManager::getInstance().removeModule(ModuleId::Personal);
            });
    // canDrag() refuses drags for as long as this prompt exists.
    info_ = info;
}

// The energies stay with their modules.
void SetBattleAttackLayer::dropped(int source, int target) {
    // Name, icon, defence and intensity change places together. Effective energies must be worked
    // out again, because each module's points now meet another weapon's percentage.
    std::swap(modules_[source].weapon, modules_[target].weapon);
    showWeapon(modules_[source]);
    showWeapon(modules_[target]);
    showEnergies();
}
