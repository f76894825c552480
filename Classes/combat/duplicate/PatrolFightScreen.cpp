/*
 * Leads a screen through one fight. scoutEnemy asks for the reconnaissance, the button on its
 * panel calls the subclass's requireBattle, and the result comes in through receiveBattleData and
 * ends in battleOver. fight_ is told of each question and answer on the way, and leave is where a
 * refusal ends.
 */
#include "combat/duplicate/PatrolFightScreen.h"

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "core/ui/CBattleReconLayer.h"
#include "engine/sdk/AnalyticsSdk.h"

void PatrolFightScreen::onEnter() {
    DragScreen::onEnter();
    if (searchName_) AnalyticsSdk::beginScene(searchName_);
}

void PatrolFightScreen::onExit() {
    if (searchName_) AnalyticsSdk::endScene(searchName_);
    DragScreen::onExit();
}

void PatrolFightScreen::scoutEnemy(int taskId) {
    ask(Question::Reconnaissance, taskId, [this](const FightRecon& enemy) { showRecon(enemy); });
    fight_.asked();
}

void PatrolFightScreen::showRecon(const FightRecon& enemy) {
    constexpr int OverTheGround = 100;
    fight_.settled();
    const auto recon = engine::create<CBattleReconLayer>(enemy);
    if (!recon) return leave();
    // The panel is captured as a plain pointer, since a shared one, held by the panel's own
    // button, would keep it alive for good.
    recon->setStartBattleButton([this, panel = recon.get()] {
        panel->removeFromParent();
        requireBattle();
    });
    addChild(recon, OverTheGround);
}

void PatrolFightScreen::requestFight(int request, engine::AnyRef body) {
    notify(request, body);
    fight_.asked();
}

void PatrolFightScreen::receivePatrolChallenge() {
    fight_.freePlayer();
    fight_.accepted();
}

void PatrolFightScreen::receiveBattleData(const PatrolFight& result) {
    // The result is captured by value because the replay outlasts the reference passed in. The
    // hold on the tips is released below for the time of the replay, and taken again here before
    // battleOver.
    fight_.replay(result.fight, fightDocKey_, [this, result] {
        tips_ = holdTips();
        battleOver(result);
    });
    tips_.reset();
}

void PatrolFightScreen::leave() {
    notify(origin_);
    onceAnswered([this] { notify(DuplicateNote::ShowDoor); });  // who is still here was refused
}

RescueFightScreen::RescueFightScreen(std::weak_ptr<feature::ScreenMediator> mediator,
                                     std::shared_ptr<RescueRun> run)
    : PatrolFightScreen(std::move(mediator), DuplicateNote::GetBoughtRescues), run_(std::move(run)) {}

void RescueFightScreen::requestFight(const std::string& fighters) {
    const RescueRequest request{run_->task.id, fighters};
    PatrolFightScreen::requestFight(DuplicateNote::FightRescue, &request);
}
