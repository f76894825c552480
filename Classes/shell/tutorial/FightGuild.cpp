#include "shell/tutorial/FightGuild.h"

#include <vector>

#include "core/constants/NetCode.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"

using engine::Point;

bool FightGuild2::onTouchOutside(Point point) {
    if (explanation_) {
        onTouchExplanation(point);
        return true;
    }
    if (patrolBegun_) return true;  // until it has met somebody
    if (!isPointing()) return BaseGuild::onTouchOutside(point);
    if (pointsAt(point) || speechCovers(point)) {
        addGuildDuplication();
        nextGuild();
    }
    return true;
}

void FightGuild2::addGuildDuplication() {
    explanation_ = engine::loadLayout("BattleTacticsExplanation.json");
    if (explanation_) addChild(explanation_, 3);
}

void FightGuild2::onTouchExplanation(Point point) {
    const auto touches = [&](const char* name) {
        const auto button = explanation_->find(name);
        return button && button->worldBounds().contains(point);
    };
    const auto lastPage = explanation_->find("panel_2");
    const bool skipped = speechCovers(point) && lastPage && lastPage->visible;
    if (touches("BattleTacticsExplanation_next_btn"))
        setPanel1Visible(false);
    else if (skipped || (!panel1Shown_ && touches("BattleTacticsExplanation_close_btn")))
        closeGuildDuplication();
    else
        setPanel1Visible(touches("BattleTacticsExplanation_previous_btn"));
}

void FightGuild2::setPanel1Visible(bool shown) {
    panel1Shown_ = shown;
    if (const auto panel = explanation_->find("panel_1")) panel->visible = shown;
    if (const auto panel = explanation_->find("panel_2")) panel->visible = !shown;
}

void FightGuild2::closeGuildDuplication() {
    patrolBegun_ = true;
    explanation_->removeFromParent();
    explanation_.reset();
    engine::NotificationCenter::instance().post(NetCode::G_BEGINESCORT);
}

bool FightGuild3::onTouchOutside(Point point) {
    constexpr int DivideEnergy = 6;
    if (subStep() != DivideEnergy) return BaseGuild::onTouchOutside(point);
    if (speechCovers(point)) {
        const std::vector<int> percents{50, 30, 20};
        engine::NotificationCenter::instance().post(NetCode::G_SETTINGBATTLEATTACK, &percents);
        nextGuild();
    }
    return true;
}
