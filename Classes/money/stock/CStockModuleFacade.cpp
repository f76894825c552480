#include "money/stock/CStockModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "money/stock/CStockRequestProxy.h"
#include "money/stock/CStockResponseProxy.h"
#include "money/stock/StockMediators.h"

namespace {

using CStockStartUpCommand =
    feature::StartUpCommand<StockNote::ShowEntrance, CStockRequestProxy, CStockResponseProxy,
                            CStockDoorMediator, CStockBuyAndGambleMediator>;
using CStockGetMyStockListCommand = feature::RequestCommand<&CStockRequestProxy::doGetMyStockListReq>;
using CStockGetStockTrendCommand = feature::RequestCommand<&CStockRequestProxy::doGetStockTrendReq>;
using CStockGetBuyStockListCommand = feature::RequestCommand<&CStockRequestProxy::doGetBuyStockListReq>;
using CStockGetGambleStockListCommand = feature::RequestCommand<&CStockRequestProxy::doGetGambleStockListReq>;
using CStockUndersellStockCommand = feature::RequestCommand<&CStockRequestProxy::doUndersellStockReq>;
using CStockBuyStockCommand = feature::RequestCommand<&CStockRequestProxy::doBuyStockReq>;
using CStockGambleStockCommand = feature::RequestCommand<&CStockRequestProxy::doGambleStockReq>;

}  // namespace

const ModuleTable& CStockModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Stock,
        .commands =
            {
                command<CStockStartUpCommand>(ModuleId::Stock),
                command<CStockGetMyStockListCommand>(StockNote::GetHoldings),
                command<CStockGetStockTrendCommand>(StockNote::GetTrend),
                command<CStockGetBuyStockListCommand>(StockNote::GetOffers),
                command<CStockGetGambleStockListCommand>(StockNote::GetBets),
                command<CStockUndersellStockCommand>(StockNote::Sell),
                command<CStockBuyStockCommand>(StockNote::Buy),
                command<CStockGambleStockCommand>(StockNote::Bet),
            },
        .pipes = {PipeCode::P_SELL_STOCK_RES, PipeCode::P_BUY_STOCK_RES, PipeCode::P_GAMBLE_STOCK_RES},
    };
    return table;
}
