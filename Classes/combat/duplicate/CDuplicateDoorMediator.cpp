#include "combat/duplicate/CDuplicateDoorMediator.h"

#include "Armor.pb.h"
#include "combat/duplicate/CDuplicateChallengeLeaderLayer.h"
#include "combat/duplicate/CDuplicateDoorLayer.h"
#include "combat/duplicate/CDuplicateFriendListLayer.h"
#include "combat/duplicate/CDuplicateInviteFriendLayer.h"
#include "combat/duplicate/CDuplicatePatrolLayer.h"
#include "combat/duplicate/CDuplicateRevengeMainLayer.h"
#include "combat/duplicate/CDuplicateRoutineEscortLayer.h"
#include "combat/duplicate/CDuplicateSpaceMoveLayer.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/duplicate/MetBossScreens.h"

namespace {

constexpr auto FullView = feature::ViewSlot::MainWithoutNavigator;

}  // namespace

std::vector<int> CDuplicateDoorMediator::listNotificationInterests() const {
    return {DuplicateNote::ShowDoor,
            DuplicateNote::ShowEscort,
            DuplicateNote::ShowPatrol,
            DuplicateNote::ShowRescue,
            DuplicateNote::ShowInvitation,
            DuplicateNote::ShowFriends,
            DuplicateNote::InviteFriend,
            DuplicateNote::ShowMap,
            DuplicateNote::MeetSmallBoss,
            DuplicateNote::MeetBigBoss,
            DuplicateNote::ShowLeader,
            DuplicateNote::EscortProgress,
            DuplicateNote::PatrolAccepted,
            DuplicateNote::PatrolResult,
            DuplicateNote::RescueAccepted,
            DuplicateNote::RescueResult,
            DuplicateNote::Refused,
            PipeCode::P_ADD_CONVOY_COUNT_RES,
            PipeCode::P_ADD_AVENGE_CONVOY_COUNT_RES};
}

void CDuplicateDoorMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case DuplicateNote::ShowDoor:
            show<CDuplicateDoorLayer>(feature::ViewSlot::Main);
            break;
        case DuplicateNote::ShowEscort:
            if (const auto* bought = notification.body<const int>())
                show<CDuplicateRoutineEscortLayer>(FullView, *bought);
            break;
        case DuplicateNote::ShowPatrol:
            if (const auto* progress = notification.body<const int>())
                show<CDuplicatePatrolLayer>(FullView, *progress);
            break;
        case DuplicateNote::ShowRescue:
            if (const auto* bought = notification.body<const int>())
                show<CDuplicateRevengeMainLayer>(FullView, run_, *bought);
            break;
        case DuplicateNote::ShowInvitation:
            if (const auto* friends = notification.body<const std::vector<SquadMember>>())
                show<CDuplicateInviteFriendLayer>(FullView, run_, *friends);
            break;
        case DuplicateNote::ShowMap: {
            const auto* won = notification.body<const PatrolFight>();
            show<CDuplicateSpaceMoveLayer>(FullView, run_, won ? std::optional(*won) : std::nullopt);
            break;
        }
        case DuplicateNote::MeetSmallBoss:
            show<CDuplicateMetMinBossLayer>(FullView);
            break;
        case DuplicateNote::MeetBigBoss:
            show<CDuplicateMetBigBossLayer>(FullView);
            break;
        case DuplicateNote::ShowLeader:
            show<CDuplicateChallengeLeaderLayer>(FullView, run_);
            break;
        default:
            tellScreen(notification);
    }
}

// What is meant for a screen that has gone is dropped.
void CDuplicateDoorMediator::tellScreen(const CoreMVC::Notification& notification) {
    const auto escort = screen<CDuplicateRoutineEscortLayer>();
    const auto patrol = screen<CDuplicatePatrolLayer>();
    const auto rescue = screen<CDuplicateRevengeMainLayer>();
    const auto invitation = screen<CDuplicateInviteFriendLayer>();
    const auto* number = notification.body<const int>();
    const auto* fight = notification.body<const PatrolFight>();
    switch (notification.getName()) {
        case DuplicateNote::ShowFriends:
            if (const auto* friends = notification.body<const std::vector<SquadMember>>();
                friends && invitation)
                invitation->addChild(engine::create<CDuplicateFriendListLayer>(self(), *friends));
            break;
        case DuplicateNote::InviteFriend:
            if (invitation && number) invitation->excuteAddFriend(*number);
            break;
        case DuplicateNote::EscortProgress:
            if (escort && number) escort->setProcessData(*number);
            break;
        case PipeCode::P_ADD_CONVOY_COUNT_RES:
            if (feature::succeeded(notification) && escort) escort->addRevengeCount();
            break;
        case PipeCode::P_ADD_AVENGE_CONVOY_COUNT_RES:
            if (feature::succeeded(notification) && rescue) rescue->addRevengeCount();
            break;
        case DuplicateNote::PatrolAccepted:
            if (patrol) patrol->receivePatrolChallenge();
            break;
        case DuplicateNote::PatrolResult:
            if (patrol && fight) patrol->receiveBattleData(*fight);
            break;
        case DuplicateNote::RescueAccepted:
            if (const auto* reply = notification.body<const proto::PatrolAvengeResponseData>())
                run_->advance(reply->grade(), reply->id());
            break;
        case DuplicateNote::RescueResult:
            if (const auto screenOfFight = screen<RescueFightScreen>(); screenOfFight && fight)
                screenOfFight->receiveBattleData(*fight);
            break;
        case DuplicateNote::Refused:
            if (const auto waiting = screen<PatrolFightScreen>()) waiting->refused();
            break;
    }
}
