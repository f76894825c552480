#include "league/market/CLeagueConsignmentMarketSellLayer.h"

#include "core/feature/Lists.h"
#include "league/CLeagueModuleFacade.h"

bool CLeagueConsignmentMarketSellLayer::init() {
    if (!MarketScreen::init("MarketSaleListUI.json", LeagueNote::ShowMarket)) return false;
    showDiamonds();
    onTap("btn_sell", [this] {
        if (!isFull()) notify(LeagueNote::ShowWarehouse);
    });
    if (const auto sell = find<engine::Button>("btn_sell")) sellPicture_ = sell->normalImage;
    showOffers();
    return true;
}

bool CLeagueConsignmentMarketSellLayer::isFull() const {
    return offers_.size() >= 3;
}

void CLeagueConsignmentMarketSellLayer::showOffers() {
    feature::fillText(this, "count_label", offers_.size());
    for (const char* hint : {"sale_item_info1", "sale_item_info2"})
        feature::setShown(find<engine::Widget>(hint), offers_.empty());
    if (const auto sell = find<engine::Button>("btn_sell"))
        sell->setImages(isFull() ? "league_sale_item.png" : sellPicture_);
    if (!items_) return;
    const MarketTables tables = MarketTables::load();
    feature::fillRows(*items_, offers_, [&](engine::Widget& row, const ConsignmentInfo& offer) {
        showItem(row, MarketItem::read(tables, offer.itemid));
        feature::setText(&row, "itemprise_label", offer.price);
        feature::setText(&row, "time_label", timeLeftText(offer.endtime));
        feature::onTap(row.find<engine::Button>("btn_stopsale"), [this, offer] {
            withdrawnId_ = offer.id;
            notify(LeagueNote::Withdraw, &offer);
        });
    });
}

void CLeagueConsignmentMarketSellLayer::cancleConsignmentDialog() {
    std::erase_if(offers_, [this](const ConsignmentInfo& offer) { return offer.id == withdrawnId_; });
    showOffers();
}
