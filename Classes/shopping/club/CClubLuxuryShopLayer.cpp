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
    constexpr int Gift = 2, Luxury = 5;
    feature::fillOwnList(*this, "listViewItem", "item_model",
                         loadGoods(Res::DATA_ITEM_JSON, Currency::Gold, Gift, Luxury),
                         [this](engine::Widget& row, const Goods& goods) {
                             offer(row, goods);
                             feature::fillText(&row, "lab_item_price", goods.price);
                         });
    return true;
}
