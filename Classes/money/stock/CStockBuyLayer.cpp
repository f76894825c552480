/*
 * Lets the player choose a share from a list and then buy it or bet on its price. Both modes share
 * the list and the checks before a trade; a Trade record, picked in the constructor, supplies the
 * texts, the layout and the step that follows. From there one panel leads to the next until a
 * notification carries the request out. When the server has agreed, the result methods describe
 * the trade from selected_, amount_ and direction_, which were kept for that.
 */
#include "money/stock/CStockBuyLayer.h"

#include "core/data/Clamped.h"
#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ConsumeTipUI.h"
#include "engine/ui/Lists.h"

using feature::languageText;

namespace {

// The slider's full length thus stands for 100 units of stake.
constexpr int HighestStake = 10'000'000, StakeUnit = 100'000;  // gold

// Gives null if the list, the row or its picture is missing. mark() accepts that, so callers can
// pass the result straight on.
std::shared_ptr<engine::ImageView> background(const engine::Node& screen, int row) {
    const auto list = screen.find<engine::ListView>("listView");
    const auto item = list ? list->item(row) : nullptr;
    return item ? item->find<engine::ImageView>("item_bg") : nullptr;
}

void mark(const std::shared_ptr<engine::ImageView>& background, bool selected) {
    if (background) background->loadFrame(selected ? "stack_select_1_s.png" : "stack_select_1_n.png");
}

}  // namespace

// The member pointer is what sends the two modes on different ways: showSliderPanelByType() calls
// it without asking for the mode. A new mode needs a record of its own and a method to choose the
// amount.
struct CStockBuyLayer::Trade {
    const char *title, *context, *panel;
    Effect obstacle;
    const char* obstacleText;
    void (CStockBuyLayer::*chooseAmount)();
};

const CStockBuyLayer::Trade CStockBuyLayer::Purchase{
    "STOCK_EXCHANGE_BUY_STOCK_TITLE", "STOCK_EXCHANGE_BUY_STOCK_CONTEXT", "StockBuyPanelUI.json",
    Effects::TradeIsFrozen,           "CSTOCK_SALE_ERROR_DESCRPTION_1",   &CStockBuyLayer::chooseShares};
const CStockBuyLayer::Trade CStockBuyLayer::Bet{"STOCK_EXCHANGE_GAMBLE_TITLE",
                                                "STOCK_EXCHANGE_GAMBLE_SELECT_STOCK",
                                                "StockVSPanelUI.json",
                                                Effects::BetIsRunning,
                                                "ERROR_1194",
                                                &CStockBuyLayer::chooseStake};

bool CStockBuyLayer::init() {
    // The mode's panel is loaded in addition to the common layout, and both have to be there
    // before the widgets below are looked up.
    if (!StockScreen::init("StockBuyStockUI.json") || !load(trade_.panel)) return false;
    onTap("btn_buy_stock", [this] { onCickBuyButton(); });
    feature::setText(this, "page_title", languageText(trade_.title));
    feature::setText(this, "page", languageText(trade_.context));
    updateListView();
    updateShowPanel();
    return true;
}

void CStockBuyLayer::updateListView() {
    const auto list = find<engine::ListView>("listView");
    if (!list) return;
    // New items are made from this model, so it has to be set before the first one is added.
    list->setItemModel(find<engine::Widget>("default_item"));
    list->removeAllItems();
    for (int row = 0; row < stocks_.size(); ++row) {
        const proto::StockInfo& stock = stocks_[row];
        const auto item = list->pushBackDefaultItem();
        if (!item) return;
        feature::setText(item.get(), "lab_companyName", stock.enterprisename());
        feature::setShown(item->find<engine::Widget>("lab_new"), isNew(stock));
        feature::fillText(item.get(), "price_yestoday", stock.stockvalue());
        feature::fillText(item.get(), "price_today", stock.price());
        // The row is captured by value and equals the index in stocks_, so selected_ serves both
        // the list and the data. Sorting or filtering the rows alone would break that.
        feature::onQuietTap(item->find<engine::Widget>("item_bg"), [this, row] { onSelectListView(row); });
    }
    mark(background(*this, selected_), true);
}

void CStockBuyLayer::onSelectListView(int index) {
    // Without this return, a tap on the selected row would mark it and then unmark it at once,
    // leaving no row highlighted.
    if (index == selected_) return;
    mark(background(*this, index), true);
    mark(background(*this, selected_), false);
    selected_ = index;
    updateShowPanel();
}

void CStockBuyLayer::updateShowPanel() {
    showEnterprise(selected());
    feature::setShown(find<engine::Widget>("stockTime"), isNew(selected()));
}

void CStockBuyLayer::onCickBuyButton() {
    // The attribute is checked before the obstacle, so a player who fails both sees only this tip.
    if (!isLogicalEnough()) {
        if (const auto tip = ConsumeTipUI::createUI(
                languageText("CSTOCK_SALE_ERROR_TITLE_3"), languageText("CSTOCK_SALE_ERROR_DESCRPTION_3"),
                ModuleId::Stock, ModuleId::CBD, static_cast<int>(feature::Refill::Logic)))
            addChild(tip);
        return;
    }
    const auto player = DataSource::getInstance().getPlayer();
    if (player->hasBuff(trade_.obstacle))
        feature::showPrompt(trade_.obstacleText);
    else
        showSliderPanelByType();
}

void CStockBuyLayer::showSliderPanelByType() {
    (this->*trade_.chooseAmount)();
}

void CStockBuyLayer::chooseShares() {
    // The shares still on offer are both the number on the label and the slider's upper limit,
    // which keeps the two in step.
    const int offered = selected().laststocknum();
    bindAmount(openPanel("StockSlidre2UI.json").text("label_max", offered), offered, Lot,
               [this] { showBuyPromoptPanel(); });
}

void CStockBuyLayer::chooseStake() {
    bindAmount(openPanel("StockSlidre3UI.json"), HighestStake, StakeUnit, [this] { seletGamblePanel(); });
}

void CStockBuyLayer::showBuyPromoptPanel() {
    openPanel("StockBuyPromoptUI.json").onTap("btn_confirm", [this] { reqBuyStock(); });
}

void CStockBuyLayer::reqBuyStock() {
    // The amount is read only now, after the confirmation. The unit has to be the one that
    // chooseShares() gave to bindAmount().
    amount_ = chosenAmount(Lot);
    // A local whose address is passed on: a receiver that keeps the trade has to copy it.
    const StockTrade trade{selected(), amount_};
    notify(StockNote::Buy, &trade);
}

void CStockBuyLayer::seletGamblePanel() {
    openPanel("StockSelectGamleUI.json")
        .onTap("btn_up", [this] { onSelectGamleUpOrDown(StockBet::Rise); })
        .onTap("btn_down", [this] { onSelectGamleUpOrDown(StockBet::Fall); });
}

void CStockBuyLayer::onSelectGamleUpOrDown(StockBet::Direction direction) {
    const auto player = DataSource::getInstance().getPlayer();
    direction_ = direction;
    // Read while the panels are still open, before clearPromopt() below.
    amount_ = chosenAmount(StakeUnit);
    // A missing player counts as one without enough gold. The return comes before clearPromopt(),
    // so the panel stays and the other steps aren't lost.
    if (!player || player->gold < amount_) {
        feature::showPrompt("CSTOCK_SALE_ERROR_DESCRPTION_5");
        return;
    }
    clearPromopt();
    const StockBet bet{selected(), direction_, amount_};
    notify(StockNote::Bet, &bet);
}

void CStockBuyLayer::showBuyResult() {
    const proto::StockInfo& stock = selected();
    feature::showPrompt("STOCK_EXCHANGE_BUY_STOCK_SUCCESS_CONTEXT", stock.enterprisename(), amount_,
                        static_cast<long long>(amount_) * stock.price());
    feature::setText(
        this, "label_last",
        languageText("STCOK_STAFF_NUMBER", clamped(std::int64_t{stock.laststocknum()} - amount_)));
    clearPromopt();
}

void CStockBuyLayer::showGamleResult() {
    // The reply brings no direction here, so the text follows the one stored when the bet was
    // sent.
    feature::showPrompt(direction_ == StockBet::Rise ? "STOCK_EXCHANGE_GAMBLE_SUCCESS_RISE_CONTEXT"
                                                     : "STOCK_EXCHANGE_GAMBLE_SUCCESS_FALL_CONTEXT",
                        amount_, selected().enterprisename());
    clearPromopt();
}
