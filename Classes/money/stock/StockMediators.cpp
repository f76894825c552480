#include "money/stock/StockMediators.h"

#include "Finance.pb.h"
#include "money/stock/CStockBuyLayer.h"
#include "money/stock/CStockChartsLayer.h"
#include "money/stock/CStockDoorLayer.h"
#include "money/stock/CStockModuleFacade.h"
#include "money/stock/CStockMystockShowLayer.h"

using feature::ViewSlot;

namespace {

// The trend reaches both mediators; the one whose screen asked for it shows it there.
void showTrend(const std::shared_ptr<StockScreen>& screen, const CoreMVC::Notification& notification) {
    const auto* trend = notification.body<const proto::GetStockTrendResponseData>();
    if (!screen || !trend) return;
    if (const auto chart = engine::create<CStockChartsLayer>(*trend)) screen->addChild(chart);
}

}  // namespace

std::vector<int> CStockDoorMediator::listNotificationInterests() const {
    return {StockNote::ShowEntrance, StockNote::Holdings, StockNote::Trend, PipeCode::P_SELL_STOCK_RES};
}

void CStockDoorMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case StockNote::ShowEntrance:
            show<CStockDoorLayer>(ViewSlot::Main);
            break;
        case StockNote::Holdings:
            if (const auto* stocks = notification.body<const StockList>())
                show<CStockMystockShowLayer>(ViewSlot::MainWithoutNavigator, *stocks);
            break;
        case StockNote::Trend:
            showTrend(screen<StockScreen>(), notification);
            break;
        case PipeCode::P_SELL_STOCK_RES:
            if (const auto holdings = screen<CStockMystockShowLayer>();
                holdings && feature::succeeded(notification))
                holdings->showSaleStockResult();
            break;
    }
}

std::vector<int> CStockBuyAndGambleMediator::listNotificationInterests() const {
    return {StockNote::Market, StockNote::Trend, PipeCode::P_BUY_STOCK_RES, PipeCode::P_GAMBLE_STOCK_RES};
}

void CStockBuyAndGambleMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto market = screen<CStockBuyLayer>();
    switch (notification.getName()) {
        case StockNote::Market:
            if (const auto* stocks = notification.body<const StockList>(); stocks && !stocks->empty())
                show<CStockBuyLayer>(ViewSlot::MainWithoutNavigator, *stocks,
                                     static_cast<StockMode>(notification.getType()));
            else
                feature::showPrompt("STOCK_EMPTY");
            break;
        case StockNote::Trend:
            showTrend(market, notification);
            break;
        case PipeCode::P_BUY_STOCK_RES:
            if (market && feature::succeeded(notification)) market->showBuyResult();
            break;
        case PipeCode::P_GAMBLE_STOCK_RES:
            if (market && feature::succeeded(notification)) market->showGamleResult();
            break;
    }
}
