#include "money/casino/exchange/CChargeCoinLayer.h"

#include <utility>

#include "core/data/Clamped.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "money/casino/exchange/CRechargeModuleFacade.h"

namespace {

struct Pack {
    int coins;
    DiamondNotEnoughFeatures price;
};
constexpr Pack Packs[] = {{5, DiamondNotEnoughFeatures::CoinPackage1},
                          {10, DiamondNotEnoughFeatures::CoinPackage2},
                          {30, DiamondNotEnoughFeatures::CoinPackage3}};
constexpr int GoldPerCoin = 10000;

std::string buttonOf(int pack) {
    return "btn_coin_" + std::to_string(pack + 1);
}

}  // namespace

bool CChargeCoinLayer::init() {
    if (!ExchangeScreen::init("ChargeCoinUI.json")) return false;
    for (int pack = 0; pack < static_cast<int>(std::size(Packs)); ++pack)
        onTap(buttonOf(pack), [this, pack] { select(pack); });
    onTap("btn_gold", [this] { payWithGold(); });
    onTap("btn_diamond", [this] { payWithDiamonds(); });
    if (const auto player = DataSource::getInstance().getPlayer()) myCoins_ = player->coin;
    feature::setText(this, "label_my_coin", myCoins_);
    select(0);
    return true;
}

void CChargeCoinLayer::select(int pack) {
    pack_ = pack;
    const int coins = Packs[pack].coins;
    feature::setText(this, "label_num", coins);
    feature::setText(this, "label_gold", coins * GoldPerCoin);
    feature::setText(this, "label_diamond", coins);
    const auto marker = find("btn_selected"), button = find(buttonOf(pack));
    if (marker && button) marker->setPosition(button->position());
}

void CChargeCoinLayer::payWithGold() {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->gold >= Packs[pack_].coins * GoldPerCoin)
        order(CoinPurchase::Gold);
    else
        feature::showPrompt("ERROR_1026");
}

void CChargeCoinLayer::payWithDiamonds() {
    if (TipDiamondNotEnoughUtil::hasEnoughDiamonds(Packs[pack_].price))
        order(CoinPurchase::Diamonds);
    else
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, Packs[pack_].price);
}

void CChargeCoinLayer::order(CoinPurchase::Currency currency) {
    ordered_ = {currency, Packs[pack_].coins};
    notify(ExchangeNote::BuyCoins, &ordered_);
}

void CChargeCoinLayer::showResult() {
    const CoinPurchase bought = std::exchange(ordered_, {});
    if (bought.coins == 0) return;
    if (bought.currency == CoinPurchase::Diamonds) AnalyticsSdk::buy("GameCoin", 1, bought.coins);
    myCoins_ = clamped(std::int64_t{myCoins_} + bought.coins);
    feature::setText(this, "label_my_coin", myCoins_);
    feature::setText(this, "label_coin_value", bought.coins);
    showPanel("panel_result");
}

void CChargeCoinLayer::goBack() {
    ExchangeScreen::goBack();
    feature::continueGuide();
}
