/*
 * Compares a normal upgrade with a quantum one and sends the player's choice. The gains of both
 * and the level are worked out once, when the screen is made, and choose only switches which set
 * is shown. upgrade sends the request, and showUPResult ends the visit once the upgrade has
 * succeeded.
 */
#include "equipment/personal/CPersonalRobotUpgradeLayer.h"

#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "equipment/personal/CPersonalModuleFacade.h"

bool CPersonalRobotUpgradeLayer::init() {
    if (!PersonalScreen::init() || !load("RobotUpgradeUI.json")) return false;
    feature::fillText(this, "level_title_label", level_);
    feature::setText(this, "exp_label", robotExperience(robot()).text);
    showGains();
    onTap("btn_normal", [this] { choose(NormalUpgrade); });
    onTap("btn_quantum", [this] { choose(QuantumUpgrade); });
    onTap("btn_upgrade", [this] { upgrade(); });
    onTap("btn_back", [this] { notify(PersonalNote::ShowPage, {}, PersonalStart::Robot); });
    onTap("btn_robotinfo", [this] { info_ = openInfo("RobotUpRobotInfoUI.json"); });
    bindLeave();
    return true;
}

void CPersonalRobotUpgradeLayer::choose(UpgradeType type) {
    // The screen starts on the normal upgrade, so a tap on it before any switch changes nothing.
    if (type == type_) return;
    type_ = type;
    const bool isQuantum = type == QuantumUpgrade;
    // In these picture names "up" marks the chosen button and "down" the other one.
    if (const auto normal = find<engine::ImageView>("btn_normal"))
        normal->loadFrame(isQuantum ? "robot_upgrade_normal_down_btn.png"
                                    : "robot_upgrade_normal_up_btn.png");
    if (const auto quantum = find<engine::ImageView>("btn_quantum"))
        quantum->loadFrame(isQuantum ? "robot_upgrade_quantum_up_btn.png"
                                     : "robot_upgrade_quantum_down_btn.png");
    if (const auto tip = find<engine::Label>("upgrade_tip_label")) {
        tip->color = isQuantum ? engine::Color{255, 0, 0} : engine::Color{255, 255, 0};
        // With the robot at level 30 and queCount at 4, the quantum text gets 5 and the normal
        // text 26. Both texts also get the quantum price.
        tip->setText(isQuantum ? feature::languageText("PERSONAL_QUANTUM_UPGRADE_TIMES", robot().queCount + 1,
                                                       quantum_.diamonds)
                               : feature::languageText("ROBOT_UP_NUM_INFO_1",
                                                       robot().level - robot().queCount, quantum_.diamonds));
    }
    showGains();
}

void CPersonalRobotUpgradeLayer::showGains() {
    const UpgradeGains& gains = type_ == QuantumUpgrade ? quantum_ : normal_;
    showGain("energy", robot().attackPower, gains.attack);
    showGain("momentum", robot().moralePower, gains.morale);
    showGain("defence", robot().defendPower, gains.defence);
    // The defence gain is shown for a quantum upgrade only; its labels are still filled for a
    // normal one, but hidden.
    for (const char* name : {"defence_addition_label", "defence_total_label", "defence_cheng"})
        if (const auto widget = find<engine::Widget>(name)) widget->visible = type_ == QuantumUpgrade;
}

// The name is the common start of three labels: "energy" with 500 and a gain of 20 puts 500, 20
// and 520 into energy_value_label, energy_addition_label and energy_total_label.
void CPersonalRobotUpgradeLayer::showGain(const std::string& name, int value, int gain) {
    feature::setText(this, name + "_value_label", value);
    feature::fillText(this, name + "_addition_label", gain);
    feature::fillText(this, name + "_total_label", value + gain);
}

void CPersonalRobotUpgradeLayer::upgrade() {
    constexpr auto Feature = DiamondNotEnoughFeatures::UpgradeRobot;
    // A normal upgrade costs no diamonds, so the balance matters for the quantum one alone.
    if (type_ == QuantumUpgrade && !TipDiamondNotEnoughUtil::hasEnoughDiamonds(Feature, quantum_.diamonds))
        return TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, Feature);
    // The note's body is read as an int, so the enum is copied into one instead of passing the
    // address of type_.
    const int type = type_;
    notify(PersonalNote::UpgradeRobot, &type);
}

void CPersonalRobotUpgradeLayer::showUPResult() {
    AnalyticsSdk::event("UpdateLevel", {{"playname", player().name}});
    // Counts from the level saved at the start, as robot() may already hold the new one.
    feature::showPrompt("PERSONAL_ROBOT_UPGRADE_TIP_INFO", level_ + 1);
    // info_ is empty until the info button has been tapped, hence the first test. While that popup
    // runs, it is closed and no change of page is sent.
    if (info_ && info_->isRunning())
        closePopup();
    else
        notify(PersonalNote::ShowPage, {}, PersonalStart::Robot);
}
