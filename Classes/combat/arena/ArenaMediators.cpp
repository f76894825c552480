#include "combat/arena/ArenaMediators.h"

#include "Abattoir.pb.h"
#include "combat/arena/ArenaRules.h"
#include "combat/arena/CArenaChampionshipLayer.h"
#include "combat/arena/CArenaChampionshipVSInfoLayer.h"
#include "combat/arena/CArenaDoorLayer.h"
#include "combat/arena/CArenaModuleFacade.h"
#include "combat/arena/CArenaQualifyingLayer.h"
#include "core/model/FightResultData.h"
#include "core/modules/PipeManager.h"

using feature::ViewSlot;

std::vector<int> CArenaDoorMediator::listNotificationInterests() const {
    return {ArenaNote::ShowDoor};
}

void CArenaDoorMediator::handleNotification(const CoreMVC::Notification&) {
    show<CArenaDoorLayer>(ViewSlot::Main);
}

std::vector<int> CArenaQualifyingMediator::listNotificationInterests() const {
    return {ArenaNote::ShowLadder,
            ArenaNote::OfferChallenges,
            PipeCode::P_RANKING_BATTLE_ADD_COUNT_RES,
            PipeCode::P_CLEAR_CD_TIME_RES,
            PipeCode::P_RECEIVE_REWARD_RES,
            ArenaNote::ChallengeResult,
            ArenaNote::ShowFightRecords,
            PipeCode::P_CHALLENGE_OK_RES};
}

void CArenaQualifyingMediator::handleNotification(const CoreMVC::Notification& notification) {
    const int name = notification.getName();
    if (name == ArenaNote::ShowLadder) {
        if (const auto* info = notification.body<const RankingBattleInfo>())
            show<CArenaQualifyingLayer>(ViewSlot::MainWithoutNavigator, *info);
        return;
    }
    if (name == PipeCode::P_RECEIVE_REWARD_RES || name == PipeCode::P_CHALLENGE_OK_RES) {
        // The wait for a challenge ends with the fight, which the server pushes.
        if (feature::succeeded(notification)) feature::reportTask(TaskEvent::FoughtInTheArena);
        return;
    }
    const auto ladder = screen<CArenaQualifyingLayer>();
    if (!ladder) return;
    switch (name) {
        case ArenaNote::OfferChallenges:
            if (const auto* reply = notification.body<const proto::GetRankingBattleAddCountResponseData>())
                ladder->showAddChallengeTimesDialog(reply->count());
            break;
        case PipeCode::P_RANKING_BATTLE_ADD_COUNT_RES:
            if (feature::succeeded(notification)) ladder->updateChallengeTimes();
            break;
        case PipeCode::P_CLEAR_CD_TIME_RES:
            if (feature::succeeded(notification)) ladder->updateClearChallengeCDTime();
            break;
        case ArenaNote::ChallengeResult:
            if (const auto* fight = notification.body<const FightResultData>())
                ladder->showFightResultView(*fight);
            break;
        case ArenaNote::ShowFightRecords:
            if (const auto* reply = notification.body<const proto::GetChallengeFightRecordResponseData>())
                ladder->showBattleRecord({reply->info().begin(), reply->info().end()});
            break;
    }
}

std::vector<int> CArenaChampionshipMediator::listNotificationInterests() const {
    return {ArenaNote::ShowChampions, ArenaNote::ShowPairings};
}

void CArenaChampionshipMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* lists = notification.body<const ChampionshipLists>())
        show<CArenaChampionshipLayer>(ViewSlot::MainWithoutNavigator, *lists);
    if (const auto* info = notification.body<const ChampionshipVSInfo>()) showPairings(*info);
}

void CArenaChampionshipMediator::showPairings(const ChampionshipVSInfo& info) {
    const Match match = currentMatch();
    // The matches may end while the answer is on its way.
    if (match == Match::None)
        sendNotification(ArenaNote::GetChampions);
    else
        show<CArenaChampionshipVSInfoLayer>(ViewSlot::MainWithoutNavigator, info, match);
}
