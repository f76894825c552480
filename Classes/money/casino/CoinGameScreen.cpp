#include "money/casino/CoinGameScreen.h"

#include "core/data/StringUtil.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "money/casino/CEscapeGameModuleFacade.h"

bool CoinGameScreen::init(const std::string& layout, CoinGame game) {
    if (!CasinoScreen::init() || !load(layout)) return false;
    game_ = game;
    bindGuide();
    bindPanel("panel_notimes");
    bindPanel("panel_supple");
    onTap("btn_back", [this] { goBack(); });
    onTap("btn_charge", [this] { buyCoins(); });
    onTap("suppleCoinBtn", [this] { buyCoins(); });
    onTap("btn_enter", [this] { enter(); });
    bindHome(ModuleId::EscapeGame);
    followPlayer([this] { showFunds(); });
    return true;
}

void CoinGameScreen::showFunds() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    feature::setText(this, "label_coin_value", StringUtil::convertToStringW(player->coin));
    feature::fillText(this, "remainTimesLable", player->fishCount);
}

void CoinGameScreen::goBack() {
    notify(CasinoNote::ShowEntrance);
}

void CoinGameScreen::enter() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !isFit(*player)) return;
    if (player->fishCount < 1)
        noRoundsLeft();
    else if (player->coin < 1)
        showPanel("panel_supple");
    else
        notify(CasinoNote::StartGame, &game_);
}
