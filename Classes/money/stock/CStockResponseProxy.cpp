#include "money/stock/CStockResponseProxy.h"

#include "Finance.pb.h"
#include "money/stock/CStockModuleFacade.h"
#include "money/stock/StockTypes.h"

CStockResponseProxy::CStockResponseProxy() : ResponseProxy(NAME) {
    relayStocks<proto::GetMyStockListResponseData>(StockNote::Holdings);
    relayStocks<proto::GetStockListResponseData>(StockNote::Market, static_cast<int>(StockMode::Buy));
    relayStocks<proto::GetGambleStockListResponseData>(StockNote::Market, static_cast<int>(StockMode::Bet));
    relay<proto::GetStockTrendResponseData>(StockNote::Trend);
}

template <class Message>
void CStockResponseProxy::relayStocks(int notification, int type) {
    on<Message>([this, notification, type](const Message& reply) {
        const StockList& stocks = reply.stocks();
        sendNotification(notification, &stocks, type);
    });
}
