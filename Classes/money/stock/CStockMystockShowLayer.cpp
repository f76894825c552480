#include "money/stock/CStockMystockShowLayer.h"

#include <algorithm>
#include <utility>

#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "money/stock/CStockModuleFacade.h"

namespace {

// The widgets of a card at the foot of the screen.
struct Card {
    const char *company, *shares, *price, *paid;
};
constexpr Card OriginalCard{"lab_company_o", "stack_have", "stack_price", "stock_buy_price_1"};
constexpr Card IssuedCard{"lab_compny_f", "stack_have_2", "stock_price_2", "stock_buy_price_2"};

void fillCard(const engine::Node& screen, const Card& card, const std::optional<proto::StockInfo>& stock) {
    for (const char* label : {card.shares, card.price, card.paid})
        feature::setShown(screen.find<engine::Label>(label), stock.has_value());
    if (!stock) return;
    feature::setText(&screen, card.company, stock->enterprisename());
    feature::fillText(&screen, card.shares, stock->stocknum());
    feature::fillText(&screen, card.price, stock->price());
    feature::fillText(&screen, card.paid, stock->stockvalue());
}

}  // namespace

CStockMystockShowLayer::CStockMystockShowLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                               const StockList& stocks)
    : StockScreen(std::move(mediator)) {
    // The server lists at most one of each kind.
    constexpr int OriginalType = 1;
    if (stocks.empty() || stocks.size() > 2) return;
    const bool originalFirst = stocks[0].stocktype() == OriginalType;
    (originalFirst ? original_ : issued_) = stocks[0];
    if (stocks.size() == 2) (originalFirst ? issued_ : original_) = stocks[1];
}

bool CStockMystockShowLayer::init() {
    if (!StockScreen::init("StockMyStackMainUI.json")) return false;
    for (const int card : {1, 2})
        onTap("stack_bg_" + std::to_string(card), [this, card] { onCickFootImgEvent(card); });
    showOriginal();
    updateFoot();
    return true;
}

void CStockMystockShowLayer::updatePanelByType(Panel panel) {
    if (panel == panel_) return;
    if (const auto shown = findOptional("panel_" + std::to_string(panel_))) shown->removeFromParent();
    if (!load(engine::formatText("StockPanel%dUI.json", int{panel}))) return;
    panel_ = panel;
    if (panel == NoOriginal) return;
    showEnterprise(*current());
    onTap("sale_btn", [this] { onCickSaleButton(); });
    feature::onTap(findOptional<engine::Button>("btn_buy"), [this] { notify(StockNote::GetOffers); });
}

void CStockMystockShowLayer::updateFoot() {
    fillCard(*this, OriginalCard, original_);
    fillCard(*this, IssuedCard, issued_);
}

void CStockMystockShowLayer::onCickFootImgEvent(int card) {
    if (card == card_) return;
    const auto picture = [this](int number) {
        return find<engine::ImageView>("stack_bg_" + std::to_string(number));
    };
    if (const auto touched = picture(card)) touched->loadFrame("stack_select_s.png");
    if (const auto before = picture(card_)) before->loadFrame("stack_select_n.png");
    card_ = card;
    if (card == 1)
        showOriginal();
    else if (issued_)
        updatePanelByType(Issued);
    else
        notify(StockNote::GetOffers);
}

void CStockMystockShowLayer::onCickSaleButton() {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->hasBuff(Effects::TradeIsFrozen))
        feature::showPrompt("CSTOCK_SALE_ERROR_DESCRPTION_1");
    else if (isLogicalEnough())
        openSalePanel();
    else
        showPromopt2();
}

void CStockMystockShowLayer::openSalePanel() {
    const int held = current()->stocknum();
    const auto panel = openPanel("StockSlidre1UI.json", feature::Sound::Prompt);
    bindAmount(panel.text("label_max", held), held, Lot, [this] { onCickConfirmSaleButton(); });
}

void CStockMystockShowLayer::onCickConfirmSaleButton() {
    sold_ = chosenAmount(Lot);
    clearPromopt();
    const StockTrade trade{*current(), sold_};
    notify(StockNote::Sell, &trade);
}

void CStockMystockShowLayer::showSaleStockResult() {
    const int sold = std::exchange(sold_, 0);
    if (!current() || sold == 0) return;
    proto::StockInfo& stock = *current();
    stock.set_stocknum(std::max(0, stock.stocknum() - sold));
    updateFoot();
    feature::showPrompt("CSTOCK_PROMOPT_DESCRIPTION_1", stock.enterprisename(), sold,
                        static_cast<long long>(sold) * stock.price());
}

void CStockMystockShowLayer::showPromopt2() {
    const auto leave = [this] {
        feature::leaveForBusinessDistrict(shared_from_this(), ModuleId::Stock, feature::Refill::Logic);
    };
    openPanel("StockErrorPromoptUI.json", feature::Sound::Prompt)
        .text("label_title", feature::languageText("CSTOCK_SALE_ERROR_TITLE_2"))
        .text("label_info", feature::languageText("CSTOCK_SALE_ERROR_DESCRPTION_2"))
        .onTap("btn_confirm", leave, feature::Sound::None);
}
