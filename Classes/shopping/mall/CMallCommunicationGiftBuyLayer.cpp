#include "shopping/mall/CMallCommunicationGiftBuyLayer.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/modules/ModuleId.h"
#include "shopping/mall/CMallModuleFacade.h"

CMallCommunicationGiftBuyLayer::CMallCommunicationGiftBuyLayer(
    std::weak_ptr<feature::ScreenMediator> mediator)
    : GoodsShop(std::move(mediator), {.buyNote = MallNote::Buy,
                                      .shortageText = "PROMPT_COOL_OURRENCY_SHORTAGE",
                                      .row = {"lab_itemName", "lab_itemDescription", "item_sod_god",
                                              "item_icon", "item_confirmbuy_btn"}}) {}

bool CMallCommunicationGiftBuyLayer::init() {
    if (!ShopScreen::init(ModuleId::Mall, "MallCommunicationGiftUI.json")) return false;
    list_ = feature::emptyList(*this, "ListView_Item", "item_default_layout");
    if (!list_) return false;
    list_->onSelect([this](engine::ListView& list) {
        constexpr int NearTheEnd = 3;
        if (list.itemCount() - list.selectedIndex() <= NearTheEnd) addRows();
    });
    tabs_.bind(*this, {"btn_shop_buy", "btn_generalize_buy"}, 0, [this](int tab) { showTab(tab); });
    showTab(0);
    return true;
}

void CMallCommunicationGiftBuyLayer::showTab(int tab) {
    constexpr int Gift = 2;
    constexpr int SubTypes[] = {6, 4};
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    gifts_ = loadGoods("data/item_2.json", Currency::Gold, Gift, SubTypes[tab]);
    for (Goods& goods : gifts_) goods.icon = items.getSubDictionary(goods.id).getItemStringValue("ico");
    list_->removeAllItems();
    addRows();
}

void CMallCommunicationGiftBuyLayer::addRows() {
    constexpr std::size_t AtOnce = 5;
    const auto shown = static_cast<std::size_t>(list_->itemCount());
    const std::size_t end = std::min(shown + AtOnce, gifts_.size());
    for (std::size_t i = shown; i < end; ++i) offer(*list_->pushBackDefaultItem(), gifts_[i]);
}
