/*
 * Flies a ship along a random curve to the middle of the screen and then scouts the next patrol
 * enemy. Before a fight, requireBattle() checks the player's willpower and either requests the
 * fight or offers a way to the CBD module. The back button is hidden during the search and returns
 * when the challenge is accepted or willpower is short.
 */
#include "combat/duplicate/CDuplicatePatrolLayer.h"

#include "combat/duplicate/CDuplicateRoutineEscortLayer.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/duplicate/Spotlight.h"
#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/platform/ResolutionAdapter.h"

CDuplicatePatrolLayer::CDuplicatePatrolLayer(std::weak_ptr<feature::ScreenMediator> mediator, int progress)
    : PatrolFightScreen(std::move(mediator), DuplicateNote::GetBoughtPatrols), progress_(progress) {}

bool CDuplicatePatrolLayer::init() {
    searchName_ = "PATROL";
    const auto player = DataSource::getInstance().getPlayer();
    // A missing player, a failed base init, a missing layout or a missing ship all end in a null
    // ship_, so one check below covers them.
    const auto ground = player && Screen::init() ? load("DuplicateCapitalPatrolLayer.json") : nullptr;
    ship_ = ground ? ground->find<engine::Widget>("spaceImg") : nullptr;
    if (!ship_) return false;
    light_ = addSpotlight(*this, *ground, ship_);
    feature::setText(this, "remainTimes",
                     feature::languageText("CDUPLICATEROUTINE_ESCORT_REMAIN_TIME", player->convoyCount));
    showEscortProgress(*this, progress_);
    onTap("back_btn", [this] { leave(); });
    feature::reportTask(TaskEvent::WentOnPatrol);
    beginPatrolMove();
    return true;
}

void CDuplicatePatrolLayer::beginPatrolMove() {
    feature::setShown(find<engine::Button>("back_btn"), false);
    light_->turnOn();
    const SearchFlight flight = drawFlight(ship_->size());
    const engine::Point center = ResolutionAdapter::getInstance().center();
    // The callback runs only after the curve has ended, so scouting cannot begin while the ship is
    // still moving.
    ship_->run(engine::sequence(
        {engine::bezierTo(flight.seconds, flight.control1, flight.control2, center), engine::call([this] {
             light_->turnOff();
             scoutEnemy(CapitalPatrol);
             feature::continueGuide();
         })}));
}

void CDuplicatePatrolLayer::requireBattle() {
    constexpr int WillToFight = 5;
    const auto player = DataSource::getInstance().getPlayer();
    // A value of 5 is enough to fight; 4 opens the prompt.
    if (player && player->personality_attr >= WillToFight) {
        feature::continueGuide();
        requestFight(DuplicateNote::FightPatrol);
    } else {
        // No challenge follows on this path, so the way back must be shown here.
        feature::setShown(find<engine::Button>("back_btn"), true);
        openPopup("DuplicatePromptUI4.json").onTap("btn_cost", [this] {
            feature::leaveFor(shared_from_this(), ModuleId::Duplicate, ModuleId::CBD);
        });
    }
}

void CDuplicatePatrolLayer::receivePatrolChallenge() {
    PatrolFightScreen::receivePatrolChallenge();
    feature::setShown(find<engine::Button>("back_btn"), true);
}
