#include "league/market/CLeagueConsignmentMarketBuyLayerr.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "core/constants/NetCode.h"
#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "league/CLeagueModuleFacade.h"

using feature::fillText;
using feature::setText;

namespace {

bool everything(const MarketItem&) {
    return true;
}

}  // namespace

CLeagueConsignmentMarketBuyLayerr::CLeagueConsignmentMarketBuyLayerr(
    std::weak_ptr<feature::ScreenMediator> mediator, const std::vector<ConsignmentInfo>& offers)
    : MarketScreen(std::move(mediator)) {
    const MarketTables tables = MarketTables::load();
    for (const ConsignmentInfo& offer : offers)
        offers_.push_back({offer, MarketItem::read(tables, offer.itemid)});
}

bool CLeagueConsignmentMarketBuyLayerr::init() {
    if (!MarketScreen::init("MarketBuyListUI.json", LeagueNote::ShowMarket)) return false;
    showDiamonds();
    // What a purchase leaves may be told after its success.
    onEvent(NetCode::S_CHARACTER_UPDATE_ATTR, [this] {
        showDiamonds();
        showSurplus();
    });
    onTap("btn_search", [this] { search(); });
    bindFilters();
    showOffers([](const MarketItem& item) { return item.id != 0; });
    return true;
}

void CLeagueConsignmentMarketBuyLayerr::bindFilters() {
    using feature::languageText;
    const auto showPanel = [this](bool shown) {
        feature::setShown(find<engine::Widget>("btn_panel"), shown);
    };
    onTap("btn_filter", [showPanel] { showPanel(true); });
    onQuietTap("btn_panel", [showPanel] { showPanel(false); });

    const auto bind = [&](const char* name, const std::string& hint, const ItemFilter& isShown) {
        onQuietTap(name, [=, this] {
            if (const auto input = find<engine::TextField>("search_input")) {
                input->setText("");
                input->placeholder = hint;
            }
            showOffers(isShown);
            showPanel(false);
        });
    };
    const auto isBattle = [](int subType) {
        return [subType](const MarketItem& item) {
            return item.type == MarketItem::Battle && item.subType == subType;
        };
    };
    constexpr int Crystal = 0, Weapon = 1;
    const auto housing = find<engine::Button>("btn_housing");
    bind("btn_all", languageText("CLEAGUE_SEARCH_FILTER_ALL_CONDITION"), everything);
    bind("btn_crystal", languageText("CLEAGUE_SEARCH_FILTER_FIGHTING_CONDITION"), isBattle(Crystal));
    bind("btn_weapon", languageText("CLEAGUE_SEARCH_FILTER_WEAPON_CONDITION"), isBattle(Weapon));
    bind("btn_housing", housing ? housing->title : "",
         [](const MarketItem& item) { return item.type == MarketItem::Housing; });
}

void CLeagueConsignmentMarketBuyLayerr::search() {
    const auto input = find<engine::TextField>("search_input");
    if (!input) return;
    showOffers([words = input->text()](const MarketItem& item) {
        return item.name.find(words) != std::string::npos;
    });
}

void CLeagueConsignmentMarketBuyLayerr::showOffers(const ItemFilter& isShown) {
    if (!items_) return;
    std::vector<Offer> shown;
    std::ranges::copy_if(offers_, std::back_inserter(shown), isShown, &Offer::item);
    feature::fillRows(*items_, shown, [this](engine::Widget& row, const Offer& offer) {
        showItem(row, offer.item, "itme_name", "dec_label");
        setText(&row, "time_label", timeLeftText(offer.terms.endtime));
        setText(&row, "item_prise_label", offer.terms.price);
        fillText(&row, "sale_info", offer.terms.playername);
        const auto name = row.find<engine::Label>("itme_name");
        const auto time = row.find<engine::Label>("time_label");
        if (name && time)
            time->setPosition({name->position().x + name->textSize().width + 10, time->position().y});
        feature::onQuietTap(std::static_pointer_cast<engine::Widget>(row.shared_from_this()),
                            [this, offer] { select(offer); });
    });
}

void CLeagueConsignmentMarketBuyLayerr::select(const Offer& offer) {
    openPopup("MarketBuyItemUI.json")
        .fill("buyinfo_label", offer.terms.price, offer.terms.playername, offer.item.name)
        .onTap("btn_confrimbuy", [this, offer] { buy(offer); });
}

void CLeagueConsignmentMarketBuyLayerr::buy(const Offer& offer) {
    closePopup();
    constexpr auto Feature = DiamondNotEnoughFeatures::ConsignmentMarket;
    if (!TipDiamondNotEnoughUtil::hasEnoughDiamonds(Feature, offer.terms.price)) {
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, Feature);
        return;
    }
    ordered_ = offer;
    notify(LeagueNote::Buy, &offer.terms);
}

void CLeagueConsignmentMarketBuyLayerr::buyItemRes() {
    if (!ordered_) return;
    const Offer bought = *std::exchange(ordered_, std::nullopt);
    std::erase_if(offers_, [&](const Offer& offer) { return offer.terms.id == bought.terms.id; });
    showDiamonds();
    showOffers(everything);
    showReceipt(bought);
}

void CLeagueConsignmentMarketBuyLayerr::showReceipt(const Offer& bought) {
    openPopup("MarketBuyFinishUI.json")
        .text("itemname_label", bought.item.name)
        .text("itemdec_label", bought.item.description)
        .fill("consume_label", bought.terms.price);
    showSurplus();
}

void CLeagueConsignmentMarketBuyLayerr::showSurplus() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto surplus = findOptional<engine::Label>("surplus_label");
    if (player && surplus) surplus->fill(player->diamond);
}
