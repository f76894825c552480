#include "residence/house/HouseListLayer.h"

#include <algorithm>

#include "core/data/LanguageManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "engine/ui/Layout.h"
#include "residence/house/CHouseRequestProxy.h"
#include "residence/shared/Offer.h"

namespace {

constexpr std::size_t MostPages = 5;

std::vector<House> housesFor(Deal deal) {
    std::vector<House> houses = allHouses();
    std::erase_if(houses, [&](const House& house) { return house.isForSale() != (deal == Deal::Buy); });
    if (houses.size() > MostPages) houses.resize(MostPages);
    return houses;
}

}  // namespace

HouseListLayer::HouseListLayer(std::weak_ptr<feature::ScreenMediator> mediator, int area, Deal deal)
    : Screen(std::move(mediator)), area_(area), deal_(deal), houses_(housesFor(deal)) {}

bool HouseListLayer::init() {
    if (!Screen::init() || !load("BuyHouseLayer.json")) return false;
    onQuietTap("backbutton", [this] { notify(HouseNote::ShowEntrance, &area_); });
    bindHome(ModuleId::House);
    onQuietTap("confirmButton", [this] { confirm(); });
    if (deal_ == Deal::Rent) {
        if (const auto caption = find("confirmBuyButtonName")) caption->visible = false;
        if (const auto caption = find("confirmHireButtonName")) caption->visible = true;
    }
    if (const auto pages = find<engine::PageView>("pageView")) {
        // The pictures of the houses for rent come first.
        int picture = deal_ == Deal::Buy ? 6 : 1;
        for (const House& house : houses_) addPage(*pages, house, picture++);
    }
    return true;
}

void HouseListLayer::addPage(engine::PageView& pages, const House& house, int picture) {
    const auto layout = engine::loadLayout("BuyHouseItemPage.json");
    const auto page = layout ? layout->find<engine::Widget>("panel") : nullptr;
    if (!page) return;
    showHousePicture(page->find<engine::ImageView>("bgImg"), picture);
    feature::setText(page.get(), "nameLable", house.name);
    feature::setText(page.get(), "hireGoldLable", house.rentText());
    feature::setText(page.get(), "FurnitureLable", house.furnitureText());
    feature::setText(page.get(), "itemCountLable", house.bagText());
    feature::setText(page.get(), "waiterSayLable", house.info);
    pages.addPage(page);
}

const House* HouseListLayer::shownHouse() const {
    const auto pages = find<engine::PageView>("pageView");
    const auto index = static_cast<std::size_t>(pages ? pages->currentPage() : 0);
    return index < houses_.size() ? &houses_[index] : nullptr;
}

void HouseListLayer::confirm() {
    const House* house = shownHouse();
    const auto player = DataSource::getInstance().getPlayer();
    if (!house || !player) return;
    if (player->gold < house->rent) {
        feature::showPrompt("PROMPT_COOL_OURRENCY_SHORTAGE");
    } else if (player->houses >= house->id) {
        feature::showPrompt("ERROR_1133");
    } else {
        const HouseChoice choice{house->id, area_};
        notify(HouseNote::TakeHouse, &choice);
    }
}

void HouseListLayer::onGetHouseSuccess() {
    const House* house = shownHouse();
    if (!house) return;
    const bool bought = deal_ == Deal::Buy;
    if (!bought) feature::continueGuide();
    const LanguageManager& language = LanguageManager::getInstance();
    const std::string body =
        language.getValue(bought ? "ON_SUCCESS_BUY_HOUSE_CONTENT" : "ON_SUCCESS_HIRE_HOUSE_CONTENT");
    showOffer(
        *this,
        {language.getValue(bought ? "CLEAGUE_CONSIGNMENT_BUY_SUCCESS" : "ON_SUCCESS_HIRE_HOUSE_SUCCESS"),
         engine::formatText(body, house->name), language.getValue("NOW_GO_HOUSE_BUTTON_NAME"), 180},
        [this] { gotoHouse(); });
}

// The city is behind the new home until that shows, and stays when it can't.
void HouseListLayer::gotoHouse() {
    feature::goHome(ModuleId::House);
    PipeManager::getInstance().startUpModule(ModuleId::Domicile);
    if (deal_ == Deal::Rent) feature::continueGuide();
}
