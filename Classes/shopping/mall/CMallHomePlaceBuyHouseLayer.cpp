#include "shopping/mall/CMallHomePlaceBuyHouseLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "shopping/mall/CMallModuleFacade.h"
#include "shopping/mall/HomeSpace.h"

CMallHomePlaceBuyHouseLayer::CMallHomePlaceBuyHouseLayer(std::weak_ptr<feature::ScreenMediator> mediator)
    : GoodsShop(std::move(mediator), {.buyNote = MallNote::Buy,
                                      .shortageText = "PROMPT_COOL_OURRENCY_SHORTAGE",
                                      .row = {"item_name", "item_description", "item_sod_god", "item_icon",
                                              "item_confirmbuy_btn"}}) {}

bool CMallHomePlaceBuyHouseLayer::init() {
    if (!ShopScreen::init(ModuleId::Mall, "HomePlaceBuyListUI.json")) return false;
    list_ = feature::emptyList(*this, "ListView_company", "listView_defaultItem");
    if (!list_) return false;
    onQuietTap("btn_selectScale", [this] { notify(MallNote::GetSale); });
    constexpr int FirstTab = 2;
    tabs_.bind(*this,
               {"img_health_bg", "img_glamour_bg", "img_logic_bg", "img_awareness_bg", "img_communicate_bg",
                "img_p_bg"},
               FirstTab, [this](int tab) { showTab(tab); });
    feature::setText(this, "lab_haveOwner", "");  // not known yet
    showTab(FirstTab);
    return true;
}

void CMallHomePlaceBuyHouseLayer::onEnter() {
    notify(MallNote::GetHomeSpace);
    GoodsShop::onEnter();
}

void CMallHomePlaceBuyHouseLayer::showPlayerFurinteCount(
    const proto::GetFurnitureAndBagInfoResponseData& space) {
    showHomeSpace(*this, space);
}

void CMallHomePlaceBuyHouseLayer::getHouseList(const proto::GetFurnitureListResponseData& own) {
    own_.clear();
    for (const auto& item : own.items()) own_.insert(item.itemid());
    showTab(tabs_.lit());
}

void CMallHomePlaceBuyHouseLayer::showTab(int tab) {
    constexpr int Furniture = 1, NotForSale = 2;
    constexpr int Attributes[] = {3, 5, 1, 2, 6, 4};  // by tab
    const QVJson effects = ConfigManager::getInstance().getConfig(Res::DATA_FURNITUREEFFECT_JSON);
    const auto isOnTab = [&](const QVJson& row) {
        const QVJson effect = effects.getSubDictionary(row.getItemIntValue("id"));
        return row.getItemIntValue("type", -1) == Furniture &&
               row.getItemIntValue("sub_type", -1) != NotForSale &&
               (effect ? effect.getItemIntValue("attr", -1) : 1) == Attributes[tab];
    };
    list_->removeAllItems();
    for (const Goods& goods : loadGoods(Res::DATA_ITEM_JSON, Currency::Gold, isOnTab)) {
        const auto row = list_->pushBackDefaultItem();
        offer(*row, goods);
        if (own_.contains(goods.id))
            feature::setUsable(row->find<engine::Widget>("item_confirmbuy_btn"), false);
    }
}

std::string CMallHomePlaceBuyHouseLayer::priceText(const Goods& goods) const {
    return StringUtil::convertToStringW(goods.price) + feature::languageText("EXPLORE_REWARD_GORD");
}

void CMallHomePlaceBuyHouseLayer::sold(const Goods&) {
    feature::reportTask(TaskEvent::BoughtFurniture);
}
