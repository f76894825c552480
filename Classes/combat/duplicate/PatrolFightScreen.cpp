#include "combat/duplicate/PatrolFightScreen.h"

#include "combat/battle/CBattleReconLayer.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "core/constants/NetCode.h"
#include "core/modules/PipeManager.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "engine/services/NotificationCenter.h"

void PatrolFightScreen::onEnter() {
    Screen::onEnter();
    if (!searchName_) return;
    AnalyticsSdk::beginScene(searchName_);
    engine::NotificationCenter::instance().post(NetCode::G_CLOSE_TIP);
}

void PatrolFightScreen::onExit() {
    if (searchName_) {
        AnalyticsSdk::endScene(searchName_);
        engine::NotificationCenter::instance().post(NetCode::G_SHOW_TIP);
    }
    Screen::onExit();
}

void PatrolFightScreen::scoutEnemy(int taskId) {
    waiting_ = true;
    engine::NotificationCenter::instance().add(weak_from_this(), NetCode::G_RECON_REQ,
                                               [this](engine::AnyRef report) { showRecon(report); });
    PipeManager::getInstance().sendMessage(PipeCode::P_FIGHT_RECON, &taskId);
}

void PatrolFightScreen::showRecon(engine::AnyRef report) {
    constexpr int OverTheGround = 100;
    engine::NotificationCenter::instance().remove(this, NetCode::G_RECON_REQ);
    const auto* enemy = report.as<const FightRecon>();
    const auto recon = enemy ? engine::create<CBattleReconLayer>(*enemy) : nullptr;
    if (!recon) return;
    waiting_ = false;
    recon->setStartBattleButton([this] { startBattle(); });
    addChild(recon, OverTheGround);
    recon_ = recon;
}

void PatrolFightScreen::startBattle() {
    waiting_ = true;
    if (const auto recon = recon_.lock()) recon->removeFromParent();
    requireBattle();
}

void PatrolFightScreen::receiveBattleData(const PatrolFight& result) {
    waiting_ = false;
    result_ = result;
    result_.fight.fightDocKey = fightDocKey_;
    engine::NotificationCenter::instance().add(
        weak_from_this(), NetCode::G_BATTLE_ANIMATION_END, [this](engine::AnyRef) {
            engine::NotificationCenter::instance().remove(this, NetCode::G_BATTLE_ANIMATION_END);
            battleOver(result_);
        });
    PipeManager::getInstance().sendMessage(PipeCode::P_PLAY_BATTLE, &result_.fight);
}

void PatrolFightScreen::refused() {
    if (!waiting_) return;
    waiting_ = false;
    leave();
}

void RescueFightScreen::requestFight(const std::string& fighters) {
    const RescueRequest request{run_->task.id, fighters};
    notify(DuplicateNote::FightRescue, &request);
}

void RescueFightScreen::leave() {
    notify(DuplicateNote::GetBoughtRescues);
}
