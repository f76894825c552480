/*
 * Shows the entry to the fishing game, turns away players with a low attribute, and sends the
 * notifications for buying coins and for starting to play.
 */
#include "money/casino/fishing/CFishingGameMainlayer.h"

#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ConsumeTipUI.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/fishing/FishingRules.h"

bool CFishingGameMainlayer::init() {
    return CoinGameScreen::init("CasinoFishingMainUI.json", CoinGame::Fishing);
}

bool CFishingGameMainlayer::isFit(const CPlayer& player) {
    // One attribute is reported even if several are low: with 2 and 5 both under 80, the tip is
    // about 5.
    const int weak = fishing::weakAttribute(player);
    if (weak == 0) return true;
    const auto tip = ConsumeTipUI::createUI(feature::languageText("NEW_FISH_ENTER_ERROR_TITLE"),
                                            feature::languageText("NEW_FISH_ENTER_ERROR_INFO_BODY"),
                                            ModuleId::EscapeGame, ModuleId::CBD, weak);
    // The tip may fail to load; the player is refused all the same.
    if (tip) addChild(tip);
    return false;
}

void CFishingGameMainlayer::buyCoins() {
    notify(CasinoNote::BuyCoins, {}, CasinoNote::ShowFishingEntry);
}

void CFishingGameMainlayer::gameStarted() {
    notify(CasinoNote::PlayFishing);
}
