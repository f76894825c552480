#include "money/casino/escape/CEscapeGameMainLayer.h"

#include "money/casino/CEscapeGameModuleFacade.h"

bool CEscapeGameMainLayer::init() {
    return CoinGameScreen::init("CasinoEscapeMainUI.json", CoinGame::Escape);
}

void CEscapeGameMainLayer::noRoundsLeft() {
    feature::showPrompt("ERROR_1097");
}

void CEscapeGameMainLayer::buyCoins() {
    notify(CasinoNote::BuyCoins, {}, CasinoNote::ShowEscapeEntry);
}

void CEscapeGameMainLayer::gameStarted() {
    notify(CasinoNote::PlayEscape);
}
