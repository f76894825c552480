#include "league/market/CLeagueWarehouseLayer.h"

#include <utility>

#include "core/feature/Lists.h"
#include "core/model/CItem.h"
#include "league/CLeagueModuleFacade.h"

bool CLeagueWarehouseLayer::init() {
    if (!MarketScreen::init("SelectItemListUI.json", LeagueNote::GetOwnOffers)) return false;
    onTap("btn_housing", [this] { onClickItemTypeButton(MarketItem::Housing); });
    onTap("btn_battle", [this] { onClickItemTypeButton(MarketItem::Battle); });
    return true;
}

void CLeagueWarehouseLayer::onEnter() {
    MarketScreen::onEnter();
    askFor(MarketItem::Housing, [] {});
}

void CLeagueWarehouseLayer::onClickItemTypeButton(int itemType) {
    askFor(itemType, [this, itemType] { light(itemType); });
}

void CLeagueWarehouseLayer::light(int itemType) {
    const auto housing = find<engine::Button>("btn_housing"), battle = find<engine::Button>("btn_battle");
    if (!housing || !battle) return;
    const bool isHousing = itemType == MarketItem::Housing;
    housing->setImages(isHousing ? "league_item_bg4.png" : "league_item_bg3.png");
    battle->setImages(isHousing ? "league_item_bg1.png" : "league_item_bg2.png");
    housing->setTouchable(!isHousing);
    battle->setTouchable(isHousing);
}

void CLeagueWarehouseLayer::askFor(int itemType, std::function<void()> answered) {
    const ItemListQuery query{.itemType = itemType};
    ask(Question::Items, query, [this, answered = std::move(answered)](const std::vector<CItem>& items) {
        answered();
        displayTable(items);
    });
}

void CLeagueWarehouseLayer::displayTable(const std::vector<CItem>& items) {
    if (!items_) return;
    const MarketTables tables = MarketTables::load();
    std::vector<ItemForSale> offered;
    for (const CItem& item : items)
        if (const MarketItem kind = MarketItem::read(tables, item.itemId); kind.consignable)
            offered.push_back({item.id, item.itemId, kind});
    feature::fillRows(*items_, offered, [this](engine::Widget& row, const ItemForSale& item) {
        showItem(row, item.kind);
        feature::onTap(row.find<engine::Button>("btn_confirmsale"),
                       [this, item] { notify(LeagueNote::SetPrice, &item); });
    });
}
