/*
 * Shows what the next strengthening of a weapon costs and adds, and sends the request if the
 * player's level, the weapon's maximum and the diamonds allow it. next_ holds that coming step;
 * showWeapon renews it whenever the robot changes, and the labels and the price check all read it.
 * The two public methods report results that arrive later.
 */
#include "equipment/personal/CPersonalStrengArmsLayer.h"

#include <algorithm>

#include "core/constants/NetCode.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/platform/MusicManager.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "equipment/personal/CPersonalModuleFacade.h"

bool CPersonalStrengArmsLayer::init() {
    if (!WeaponScreen::init() || !load("StrengthenWeaponUI.json")) return false;
    onTap("btn_back", [this] { notifyWithWeapon(PersonalNote::ShowWeapon); });
    onTap("btn_confirm", [this] { strengthen(); });
    onTap("btn_howget", [this] {
        openPopup("RobotHowGetStoneUI.json", [] { MusicManager::getInstance().playPromoptMusic(0); });
    });
    onQuietTap("btn_strengtheninfo", [this] { openInfo("RobotWeaponStrength1UI.json"); });
    onQuietTap("btn_skillinfo", [this] { openInfo("RobotWeaponStrength2UI.json"); });
    onQuietTap("btn_inputstone", [this] { notify(PersonalNote::PutStoneIn, &weapon().equipid); });
    bindLeave();
    showWeapon();
    onRobotChange([this] { showWeapon(); });
    // The player's level and diamonds affect the limits only, so the weapon's gains aren't drawn
    // again.
    onEvent(NetCode::S_CHARACTER_UPDATE_ATTR, [this] { showLimits(); });
    return true;
}

void CPersonalStrengArmsLayer::showWeapon() {
    // Has to come first, since showLimits takes the price from next_ and showGains the additions.
    next_ = nextStrengthening(weapon());
    showWeaponHead();
    showLimits();
    showGains();
    // A weapon takes one stone.
    const bool hasStone = std::ranges::any_of(weapon().items, &CWeaponItem::isMiracleStone);
    feature::setShown(find<engine::Widget>("stone_panel"), !hasStone);
}

void CPersonalStrengArmsLayer::showLimits() {
    feature::setText(this, "label_my_diamond_value", player().diamond);
    feature::setText(this, "label_all_num", weapon().intensifyMax);
    feature::fillText(this, "label_level", player().level);
    feature::setText(this, "label_last_num", feature::languageText("COMMON_COUNT", leftForPlayer()));
    feature::setText(this, "label_weapon_last_num", leftForWeapon());
    // Names the step to come, not the last one done: after 4 strengthenings it shows 5 and the
    // price of the fifth.
    feature::fillText(this, "strengthen_consume_label", weapon().intensifyCount + 1, next_.diamonds);
}

void CPersonalStrengArmsLayer::showGains() {
    // A weapon at 110 with 5 to gain shows "110%", "+ 5%" and 115; "%%" in a format prints a
    // single percent sign.
    const int attack = weapon().attackIntensify, energy = weapon().useAttack;
    feature::setText(this, "current_value_label", engine::formatText("%d%%", attack));
    feature::setText(this, "addition_value_label", engine::formatText("+ %d%%", next_.attack));
    feature::setText(this, "result_value_label", attack + next_.attack);
    feature::setText(this, "current_energy_label", energy);
    feature::setText(this, "whole_addition_label", engine::formatText("+ %d", next_.energy));
    feature::setText(this, "whole_value_label", energy + next_.energy);
    feature::setText(this, "skill_addition_label", engine::formatText("+ %d", next_.spellRate));
}

int CPersonalStrengArmsLayer::leftForPlayer() const {
    // A weapon may already be past what this player's level allows: a limit of 3 with 5 done gives
    // 0, not -2.
    return std::max(strengtheningLimit(player().level) - weapon().intensifyCount, 0);
}

void CPersonalStrengArmsLayer::strengthen() {
    // The first check that fails decides the message, and nothing is sent. The level comes before
    // the weapon's own maximum; at level 12 with 7 done the prompt gets 13 and 8.
    if (leftForPlayer() < 1) {
        feature::showPrompt("ROBOR_STRENG_ARMS_ERROR_LEVEL_BOAY_2", player().level + 1,
                            weapon().intensifyCount + 1);
        return;
    }
    if (leftForWeapon() < 1) return feature::showPrompt("ROBOR_STRENG_ARMS_ERROR_LEVEL_BOAY");
    constexpr auto Feature = DiamondNotEnoughFeatures::StrengthenWeapon;
    if (!TipDiamondNotEnoughUtil::hasEnoughDiamonds(Feature, next_.diamonds))
        return TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, Feature);
    notify(PersonalNote::StrengthenWeapon, &weapon().equipid);
}

void CPersonalStrengArmsLayer::showStrengResult() {
    AnalyticsSdk::event("StrengthenSuc", {{"playname", player().name}});
    feature::showPrompt("ROBOR_STRENG_ARMS_SUCCESS_STRENG_BODY");
    // Asks for this page again with the same weapon, so the player can go straight on to the next
    // step.
    notifyWithWeapon(PersonalNote::ShowStrengthening);
}

void CPersonalStrengArmsLayer::intoStoneRes() {
    // Only tells the player; the stone panel is hidden by showWeapon, once the weapon's items
    // include the stone.
    feature::showPrompt("PERSONAL_STRENG_SUCCED_TIP_INFO");
}
