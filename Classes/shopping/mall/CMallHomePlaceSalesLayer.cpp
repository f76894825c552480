#include "shopping/mall/CMallHomePlaceSalesLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ResourceUtil.h"
#include "shopping/mall/CMallModuleFacade.h"
#include "shopping/mall/CMallRequestProxy.h"
#include "shopping/mall/HomeSpace.h"

using feature::setText;

namespace {

constexpr const char* SaleTimer = "sale";

}  // namespace

bool CMallHomePlaceSalesLayer::init() {
    if (!ShopScreen::init(ModuleId::Mall, "HomePlaceScaleUI.json")) return false;
    onQuietTap("btn_buyhose", [this] { notify(MallNote::OpenFurniture); });
    feature::setText(this, "lab_haveOwner", "");  // not known yet
    const QVJson row = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(itemId_);
    const auto unused = find(row ? "lab_no_sale_info" : "item_sale_bg");
    if (unused) unused->removeFromParent();
    if (!row) return true;
    item_ = readGoods(row, Currency::Gold);
    price_ = FallingPrice(item_.price, secondsLeft_);
    showItem();
    startSaleTime();
    return true;
}

void CMallHomePlaceSalesLayer::onEnter() {
    notify(MallNote::GetHomeSpace);
    ShopScreen::onEnter();
}

void CMallHomePlaceSalesLayer::showPlayerFurinteCount(
    const proto::GetFurnitureAndBagInfoResponseData& space) {
    showHomeSpace(*this, space);
}

void CMallHomePlaceSalesLayer::showItem() {
    setText(this, "lab_itemName", item_.name);
    setText(this, "lab_item_description", item_.description);
    setText(this, "lab_item_privce", amountText(item_.price, Currency::Gold));
    ResourceUtil::loadImg(find<engine::ImageView>("item_icon"), item_.icon);
    onQuietTap("btn_confrimSale", [this] { askToBuy(); });
    showPrice();
}

void CMallHomePlaceSalesLayer::showPrice() {
    setText(this, "lab_item_sale_price", amountText(price_.price(), Currency::Gold));
    question_.text("lab_sale_price", price_.price());
    feature::setUsable(find<engine::Widget>("btn_confrimSale"), !price_.hasEnded());
}

void CMallHomePlaceSalesLayer::startSaleTime() {
    if (!price_.hasEnded() && !hasTimer(SaleTimer)) every(SaleTimer, 1, [this] { passSecond(); });
}

void CMallHomePlaceSalesLayer::passSecond() {
    setText(this, "lab_time_count",
            feature::languageText("HOME_PLACE_SECONDS_KILL_COUNT_DOWN_INFO2", price_.secondsLeft()));
    price_.passSecond();
    showPrice();
    if (!price_.hasEnded()) return;
    closePopup();
    cancelTimer(SaleTimer);
}

void CMallHomePlaceSalesLayer::askToBuy() {
    if (price_.price() > fundsIn(Currency::Gold)) {
        openPopup("HomePlaceNoMoneyUI.json");
        return;
    }
    // A refused purchase leaves the question open; the sale goes on when the player closes it.
    question_ = openPopup("HomePlaceScaleConfrimUI.json", [this] { startSaleTime(); });
    question_.text("lab_sale_price", price_.price()).onQuietTap("btn_confrim_sale", [this] { buy(); });
}

// The price stands still until the server has answered.
void CMallHomePlaceSalesLayer::buy() {
    cancelTimer(SaleTimer);
    const SaleBid bid{itemId_, price_.price()};
    notify(MallNote::BuyOnSale, &bid);
}

void CMallHomePlaceSalesLayer::salesOverRes(const ServerResponseInfo& result) {
    constexpr int SoldToSomebodyElse = 1;
    closePopup();
    if (result.code == 0) {
        notify(MallNote::GetHomeSpace);
        feature::showPrompt("HOME_PLACE_SECONDS_KILL_SUCEED_CONTEXT", item_.name);
        return;
    }
    startSaleTime();
    if (result.code == SoldToSomebodyElse)
        feature::showPrompt("HOME_PLACE_SECONDS_KILL_FAILED_CONTEXT", item_.name);
    else
        feature::showPrompt("ERROR_" + std::to_string(result.code));
}
