#include "tasks/tv/TvMediators.h"

#include "Idiom.pb.h"
#include "tasks/tv/CGuessIdiomsMainLayer.h"
#include "tasks/tv/CTVStationDoorLayer.h"
#include "tasks/tv/CTVStationModuleFacade.h"
#include "tasks/tv/CTVStationUnlikeMainLayer.h"

using feature::ViewSlot;

std::vector<int> CTVStationDoorMediator::listNotificationInterests() const {
    return {TvNote::ShowDoor};
}

void CTVStationDoorMediator::handleNotification(const CoreMVC::Notification&) {
    show<CTVStationDoorLayer>(ViewSlot::Main);
}

std::vector<int> CTVStationIdiomsMediator::listNotificationInterests() const {
    return {TvNote::OpenIdiomQuiz, TvNote::PuzzlesArrived, TvNote::HintGranted, TvNote::BoughtPlaysArrived,
            PipeCode::P_ADD_IDIOM_COUNT_RES};
}

void CTVStationIdiomsMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == TvNote::OpenIdiomQuiz) {
        show<CGuessIdiomsMainLayer>(ViewSlot::MainWithoutNavigator);
        return;
    }
    const auto quiz = screen<CGuessIdiomsMainLayer>();
    if (!quiz) return;
    switch (notification.getName()) {
        case TvNote::PuzzlesArrived:
            if (const auto* puzzles = notification.body<const proto::IdiomListResponseData>())
                quiz->startGame(*puzzles);
            break;
        case TvNote::HintGranted:
            quiz->updateTip();
            break;
        case TvNote::BoughtPlaysArrived:
            if (const auto* count = notification.body<const int>()) quiz->showAddCountTip(*count);
            break;
        case PipeCode::P_ADD_IDIOM_COUNT_RES:
            if (feature::succeeded(notification)) quiz->updateAddCount();
            break;
    }
}

std::vector<int> CTVStationUnlikeMediator::listNotificationInterests() const {
    return {TvNote::OpenDifferenceGame, TvNote::DifferenceResult, PipeCode::P_JOIN_COMPLETELY_DIFFERENCE_RES};
}

void CTVStationUnlikeMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == TvNote::OpenDifferenceGame) {
        show<CTVStationUnlikeMainLayer>(ViewSlot::MainWithoutNavigator);
        return;
    }
    const auto game = screen<CTVStationUnlikeMainLayer>();
    if (!game) return;
    switch (notification.getName()) {
        case TvNote::DifferenceResult:
            game->showRewardResult(notification.body<const proto::RewardInfo>());
            break;
        case PipeCode::P_JOIN_COMPLETELY_DIFFERENCE_RES:
            if (feature::succeeded(notification)) game->startGame();
            break;
    }
}
