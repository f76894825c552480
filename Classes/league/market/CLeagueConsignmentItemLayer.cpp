#include "league/market/CLeagueConsignmentItemLayer.h"

#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "league/CLeagueModuleFacade.h"
#include "league/LeagueRecords.h"

namespace {

constexpr int Fee = 20000;             // gold
constexpr int PriceStep = 5;           // for each percent of the slider
constexpr int DiamondsPerPoint = 100;  // the layout shows the two zeros behind the price

}  // namespace

bool CLeagueConsignmentItemLayer::init() {
    if (!MarketScreen::init("MarketSetPriceUI.json", LeagueNote::GetOwnOffers)) return false;
    showDiamonds();
    showGold();
    showItem(*this, item_.kind);
    feature::fillText(this, "consume_label", Fee);
    onTap("btn_change", [this] { notify(LeagueNote::ShowWarehouse); });
    onTap("btn_confirmsale", [this] { sell(); });
    if (const auto slider = find<engine::Slider>("price_slider"))
        slider->onPercentChanged([this](engine::Slider& moved) {
            feature::setText(this, "price_label", moved.percent() * PriceStep);
            feature::setUsable(find<engine::Button>("btn_confirmsale"), moved.percent() > 0);
        });
    return true;
}

void CLeagueConsignmentItemLayer::showGold() {
    if (const auto player = DataSource::getInstance().getPlayer())
        feature::setText(this, "cash_label", player->gold);
}

void CLeagueConsignmentItemLayer::sell() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto price = find<engine::Label>("price_label");
    if (!player || !price) return;
    if (player->gold < Fee) {
        feature::showPrompt("LEAGUE_MARKET_SALL_FAILED_INFO");
        return;
    }
    const ConsignmentInfo offer{.id = item_.id,
                                .itemid = item_.itemid,
                                .price = StringUtil::getIntValue(price->text()) * DiamondsPerPoint};
    notify(LeagueNote::Sell, &offer);
}

void CLeagueConsignmentItemLayer::consignmentFinishRes() {
    showGold();
    feature::showPrompt("LEAGUE_MARKET_SALL_INFO", item_.kind.name);
    notify(LeagueNote::GetOwnOffers);
    // Who is still here was refused the list. The item can't be sold again.
    onceAnswered([this] { notify(LeagueNote::ShowMarket); });
}
