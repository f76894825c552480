#include "tasks/tv/TvMediators.h"

#include "Idiom.pb.h"
#include "tasks/tv/CGuessIdiomsMainLayer.h"
#include "tasks/tv/CTVStationDoorLayer.h"
#include "tasks/tv/CTVStationModuleFacade.h"
#include "tasks/tv/CTVStationUnlikeMainLayer.h"

CTVStationDoorMediator::CTVStationDoorMediator() : ScreenMediator(NAME) {
    opens<CTVStationDoorLayer>(TvNote::ShowDoor, feature::ViewSlot::Main);
}

CTVStationIdiomsMediator::CTVStationIdiomsMediator() : ScreenMediator(NAME) {
    opens<CGuessIdiomsMainLayer>(TvNote::OpenIdiomQuiz);
    tells(TvNote::PuzzlesArrived, &CGuessIdiomsMainLayer::startGame);
    tells(TvNote::HintGranted, &CGuessIdiomsMainLayer::updateTip);
    tells(TvNote::BoughtPlaysArrived, &CGuessIdiomsMainLayer::showAddCountTip);
    confirms(PipeCode::P_ADD_IDIOM_COUNT_RES, &CGuessIdiomsMainLayer::updateAddCount);
}

CTVStationUnlikeMediator::CTVStationUnlikeMediator() : ScreenMediator(NAME) {
    opens<CTVStationUnlikeMainLayer>(TvNote::OpenDifferenceGame);
    tells(TvNote::DifferenceResult, &CTVStationUnlikeMainLayer::showRewardResult);
    confirms(PipeCode::P_JOIN_COMPLETELY_DIFFERENCE_RES, &CTVStationUnlikeMainLayer::startGame);
}
