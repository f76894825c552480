#include "money/stock/StockMediators.h"

#include "Finance.pb.h"
#include "money/stock/CStockBuyLayer.h"
#include "money/stock/CStockDoorLayer.h"
#include "money/stock/CStockModuleFacade.h"
#include "money/stock/CStockMystockShowLayer.h"

using feature::ViewSlot;

// A trend reaches both mediators; the one whose screen is open has asked for it.

CStockDoorMediator::CStockDoorMediator() : ScreenMediator(NAME) {
    opens<CStockDoorLayer>(StockNote::ShowEntrance, ViewSlot::Main);
    opens<CStockMystockShowLayer, StockList>(StockNote::Holdings);
    tells(StockNote::Trend, &StockScreen::showTrend);
    confirms(PipeCode::P_SELL_STOCK_RES, &CStockMystockShowLayer::showSaleStockResult);
}

CStockBuyAndGambleMediator::CStockBuyAndGambleMediator() : ScreenMediator(NAME) {
    tells(StockNote::Market, &CStockBuyAndGambleMediator::openMarket);
    tells(StockNote::Trend, &StockScreen::showTrend);
    confirms(PipeCode::P_BUY_STOCK_RES, &CStockBuyLayer::showBuyResult);
    confirms(PipeCode::P_GAMBLE_STOCK_RES, &CStockBuyLayer::showGamleResult);
}

void CStockBuyAndGambleMediator::openMarket(const CoreMVC::Notification& offers) {
    const auto* stocks = offers.body<const StockList>();
    if (stocks && !stocks->empty())
        show<CStockBuyLayer>(ViewSlot::MainWithoutNavigator, *stocks,
                             static_cast<StockMode>(offers.getType()));
    else
        feature::showPrompt("STOCK_EMPTY");
}
