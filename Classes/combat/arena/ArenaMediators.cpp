#include "combat/arena/ArenaMediators.h"

#include "Abattoir.pb.h"
#include "combat/arena/ArenaRules.h"
#include "combat/arena/CArenaChampionshipLayer.h"
#include "combat/arena/CArenaChampionshipVSInfoLayer.h"
#include "combat/arena/CArenaDoorLayer.h"
#include "combat/arena/CArenaModuleFacade.h"
#include "combat/arena/CArenaQualifyingLayer.h"
#include "core/model/FightResultData.h"
#include "core/modules/PipeCode.h"

using feature::ViewSlot;

CArenaDoorMediator::CArenaDoorMediator() : ScreenMediator(NAME) {
    opens<CArenaDoorLayer>(ArenaNote::ShowDoor, ViewSlot::Main);
}

CArenaQualifyingMediator::CArenaQualifyingMediator() : ScreenMediator(NAME) {
    opens<CArenaQualifyingLayer, RankingBattleInfo>(ArenaNote::ShowLadder);
    tells(ArenaNote::ShowFightRecords, &CArenaQualifyingLayer::showBattleRecord);
    tells(ArenaNote::OfferChallenges, &CArenaQualifyingLayer::showAddChallengeTimesDialog);
    confirms(PipeCode::P_RANKING_BATTLE_ADD_COUNT_RES, &CArenaQualifyingLayer::updateChallengeTimes);
    confirms(PipeCode::P_CLEAR_CD_TIME_RES, &CArenaQualifyingLayer::updateClearChallengeCDTime);
    confirms(PipeCode::P_CHALLENGE_OK_RES, &CArenaQualifyingMediator::challengeAccepted);
    confirms(PipeCode::P_RECEIVE_REWARD_RES, &CArenaQualifyingMediator::reportFight);
    tells(ArenaNote::ChallengeResult, &CArenaQualifyingLayer::showFightResultView);
}

void CArenaQualifyingMediator::challengeAccepted() {
    if (const auto ladder = screen<CArenaQualifyingLayer>()) ladder->challengeAccepted();
    reportFight();
}

void CArenaQualifyingMediator::reportFight() {
    feature::reportTask(TaskEvent::FoughtInTheArena);
}

CArenaChampionshipMediator::CArenaChampionshipMediator() : ScreenMediator(NAME) {
    opens<CArenaChampionshipLayer, ChampionshipLists>(ArenaNote::ShowChampions);
    tells(ArenaNote::ShowPairings, &CArenaChampionshipMediator::showPairings);
}

void CArenaChampionshipMediator::showPairings(const ChampionshipVSInfo& info) {
    const Match match = currentMatch();
    // The matches may end while the answer is on its way.
    if (match == Match::None)
        sendNotification(ArenaNote::GetChampions);
    else
        show<CArenaChampionshipVSInfoLayer>(ViewSlot::MainWithoutNavigator, info, match);
}
