#include "shopping/club/CClubLuxuryShopLayer.h"

#include "core/constants/Res.h"
#include "core/modules/ModuleId.h"
#include "shopping/club/CClubModuleFacade.h"

CClubLuxuryShopLayer::CClubLuxuryShopLayer(std::weak_ptr<feature::ScreenMediator> mediator)
    : GoodsShop(std::move(mediator), {.buyNote = ClubNote::BuyItem,
                                      .shortageText = "CCLUB_BUY_SHOP_BODY",
                                      .row = {"item_Name", "lab_item_description", "lab_item_price",
                                              "item_icon", "btn_confirm_buy"},
                                      .receipt = "ClubPlacenBuySuccessUI.json"}) {}

bool CClubLuxuryShopLayer::init() {
    if (!ShopScreen::init(ModuleId::Club, "ClubLuxuryLayerUI.json", feature::Sound::ButtonAtEnd))
        return false;
    const auto list = emptyList("listViewItem", "item_model");
    if (!list) return false;
    constexpr int gift = 2, luxury = 5;
    for (const Goods& goods : loadGoods(Res::DATA_ITEM_JSON, Currency::Gold, gift, luxury)) {
        const auto row = list->pushBackDefaultItem();
        offer(*row, goods);
        feature::fillText(row.get(), "lab_item_price", goods.price);
    }
    return true;
}
