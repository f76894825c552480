/*
 * Connects the notes and server replies of patrols and rescues to the screens that show them.
 * Simple screens are opened straight from their note, while those of a rescue go through methods
 * here that hand over the shared run_. Fight results and accepted challenges are passed to the
 * open screen of the matching type, if there is one.
 */
#include "combat/duplicate/CDuplicateDoorMediator.h"

#include "Armor.pb.h"
#include "combat/duplicate/CDuplicateChallengeLeaderLayer.h"
#include "combat/duplicate/CDuplicateDoorLayer.h"
#include "combat/duplicate/CDuplicateInviteFriendLayer.h"
#include "combat/duplicate/CDuplicatePatrolLayer.h"
#include "combat/duplicate/CDuplicateRevengeMainLayer.h"
#include "combat/duplicate/CDuplicateRoutineEscortLayer.h"
#include "combat/duplicate/CDuplicateSpaceMoveLayer.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/duplicate/MetBossScreens.h"

using feature::ViewSlot;

CDuplicateDoorMediator::CDuplicateDoorMediator() : ScreenMediator(NAME) {
    opens<CDuplicateDoorLayer>(DuplicateNote::ShowDoor, ViewSlot::Main);

    opens<CDuplicateRoutineEscortLayer, int>(DuplicateNote::ShowEscort);
    tells(DuplicateNote::EscortProgress, &CDuplicateRoutineEscortLayer::setProcessData);
    // The patrol and rescue screens both derive from AttemptsScreen, so this purchase and the one
    // for rescues below end in the same method.
    confirms(PipeCode::P_ADD_CONVOY_COUNT_RES, &AttemptsScreen::addRevengeCount);
    opens<CDuplicatePatrolLayer, int>(DuplicateNote::ShowPatrol);
    tells(DuplicateNote::PatrolAccepted, &CDuplicatePatrolLayer::receivePatrolChallenge);
    tells(DuplicateNote::PatrolResult, &CDuplicateDoorMediator::patrolDecided);

    tells(DuplicateNote::ShowRescue, &CDuplicateDoorMediator::showRescue);
    confirms(PipeCode::P_ADD_AVENGE_CONVOY_COUNT_RES, &AttemptsScreen::addRevengeCount);
    tells(DuplicateNote::ShowInvitation, &CDuplicateDoorMediator::showInvitation);
    tells(DuplicateNote::ShowFriends, &CDuplicateInviteFriendLayer::showFriends);
    tells(DuplicateNote::InviteFriend, &CDuplicateInviteFriendLayer::excuteAddFriend);
    // Takes the whole notification, as this note comes both with a fight result and without one.
    tells(DuplicateNote::ShowMap, &CDuplicateDoorMediator::showMap);
    opens<CDuplicateMetMinBossLayer>(DuplicateNote::MeetSmallBoss);
    opens<CDuplicateMetBigBossLayer>(DuplicateNote::MeetBigBoss);
    tells(DuplicateNote::ShowLeader, &CDuplicateDoorMediator::showLeader);
    tells(DuplicateNote::RescueAccepted, &CDuplicateDoorMediator::rescueAccepted);
    tells(DuplicateNote::RescueResult, &CDuplicateDoorMediator::rescueDecided);
}

void CDuplicateDoorMediator::showRescue(const int& bought) {
    show<CDuplicateRevengeMainLayer>(ViewSlot::MainWithoutNavigator, run_, bought);
}

void CDuplicateDoorMediator::showInvitation(const std::vector<SquadMember>& friends) {
    show<CDuplicateInviteFriendLayer>(ViewSlot::MainWithoutNavigator, run_, friends);
}

void CDuplicateDoorMediator::showMap(const CoreMVC::Notification& notification) {
    const auto* won = notification.body<const PatrolFight>();
    // A won fight makes the map begin with its report; without a body it begins with the flight.
    // The result is copied, so the screen does not depend on the sender's object.
    show<CDuplicateSpaceMoveLayer>(ViewSlot::MainWithoutNavigator, run_,
                                   won ? std::optional(*won) : std::nullopt);
}

void CDuplicateDoorMediator::showLeader() {
    show<CDuplicateChallengeLeaderLayer>(ViewSlot::MainWithoutNavigator, run_);
}

// Every fight of the game may come as this push.
void CDuplicateDoorMediator::patrolDecided(const PatrolFight& result) {
    // With no patrol screen open the result is dropped here, which keeps fights from elsewhere
    // out.
    if (const auto patrol = screen<CDuplicatePatrolLayer>()) patrol->receiveBattleData(result);
}

void CDuplicateDoorMediator::rescueAccepted(const proto::PatrolAvengeResponseData& reply) {
    // The run moves on before the screen hears of it, because battleOver() later decides by the
    // new stage whether the rescue goes on.
    run_->advance(reply.grade(), reply.id());
    // Asking for the base class lets one handler serve the different fight screens of a rescue.
    if (const auto rescue = screen<RescueFightScreen>()) rescue->receivePatrolChallenge();
}

void CDuplicateDoorMediator::rescueDecided(const PatrolFight& result) {
    if (const auto rescue = screen<RescueFightScreen>()) rescue->receiveBattleData(result);
}
