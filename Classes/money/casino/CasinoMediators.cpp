/*
 * Ties the casino's notifications and server replies to its screens, with one mediator each for
 * the entrance, the bull race and fishing, and two for the escape game. The server's confirmation
 * of a paid start goes to CoinGameScreen for fishing and escape alike, and the reward goes to the
 * screen where the game is played. The entrance's mediator also leads out of the module to the
 * exchange.
 */
#include "money/casino/CasinoMediators.h"

#include <map>

#include "Casino.pb.h"
#include "core/modules/PipeManager.h"
#include "money/casino/CCasinoDoorLayer.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/bullrace/CCowRunGameLayer.h"
#include "money/casino/bullrace/CCowShowResultLayer.h"
#include "money/casino/escape/CEscapeGameMainLayer.h"
#include "money/casino/escape/CEscapeGameProccessLayer.h"
#include "money/casino/fishing/CFishingGameMainlayer.h"
#include "money/casino/fishing/CFishingProcessLayer.h"

using feature::ViewSlot;

CCasinoDoorMediator::CCasinoDoorMediator() : ScreenMediator(NAME) {
    opens<CCasinoDoorLayer>(CasinoNote::ShowEntrance, ViewSlot::Main);
    tells(CasinoNote::BuyCoins, &CCasinoDoorMediator::visitExchange);
    tells(CasinoNote::ExchangePrizes, &CCasinoDoorMediator::visitExchange);
}

// The exchange opens at once, without asking the server.
void CCasinoDoorMediator::visitExchange(const CoreMVC::Notification& reason) {
    // The way back names this module and the start type to use. From the entrance, subType is
    // 1000, which the module's start command sends on as ShowEntrance.
    const std::map<std::string, int> wayBack{{"type", ModuleId::EscapeGame}, {"subType", reason.getType()}};
    PipeManager::getInstance().startUpModule(ModuleId::Recharge, &wayBack, reason.getName());
    // Comes last: this mediator belongs to the module being removed, so nothing of it is used
    // afterwards.
    PipeManager::getInstance().removeModule(ModuleId::EscapeGame);
}

CCowRunGameMediator::CCowRunGameMediator() : ScreenMediator(NAME) {
    // The note's type holds the page, so it is passed on to the layer along with the slot.
    on(CasinoNote::ShowBullRace, [this](const CoreMVC::Notification& note) {
        show<CCowRunGameLayer>(ViewSlot::MainWithoutNavigator, note.getType());
    });
    tells(CasinoNote::BullRaceReward, &CCowRunGameLayer::showResult);
    opens<CCowShowResultLayer, BullRaceResult>(CasinoNote::BullRaceResult, ViewSlot::Tip);
}

CFishingMediator::CFishingMediator() : ScreenMediator(NAME) {
    opens<CFishingGameMainlayer>(CasinoNote::ShowFishingEntry);
    opens<CFishingProcessLayer>(CasinoNote::PlayFishing);
    confirms(PipeCode::P_GAME_START_RES, &CoinGameScreen::gameStarted);
    tells(CasinoNote::FishingReward, &CFishingProcessLayer::showFishResultInfo);
}

CEscapeGameMainMediator::CEscapeGameMainMediator() : ScreenMediator(NAME) {
    opens<CEscapeGameMainLayer>(CasinoNote::ShowEscapeEntry);
    confirms(PipeCode::P_GAME_START_RES, &CoinGameScreen::gameStarted);
}

CEscapeGameMediator::CEscapeGameMediator() : ScreenMediator(NAME) {
    opens<CEscapeGameProccessLayer>(CasinoNote::PlayEscape);
    tells(CasinoNote::EscapeReward, &CEscapeGameProccessLayer::showEscapeResultInfo);
}
