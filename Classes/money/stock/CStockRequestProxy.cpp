#include "money/stock/CStockRequestProxy.h"

#include "Finance.pb.h"
#include "core/feature/Requests.h"

namespace {

void name(const proto::StockInfo& stock, auto& request) {
    request.set_enterpriseid(stock.enterpriseid());
    request.set_bossid(stock.bossid());
}

}  // namespace

void CStockRequestProxy::doGetMyStockListReq() {
    feature::sendRequest<proto::GetMyStockListRequestData>();
}

void CStockRequestProxy::doGetBuyStockListReq() {
    feature::sendRequest<proto::GetStockListRequestData>();
}

void CStockRequestProxy::doGetGambleStockListReq() {
    feature::sendRequest<proto::GetGambleStockListRequestData>();
}

void CStockRequestProxy::doGetStockTrendReq(const std::string& bossId) {
    feature::sendRequest<proto::GetStockTrendRequestData>([&](auto& request) { request.set_bossid(bossId); });
}

void CStockRequestProxy::doUndersellStockReq(const StockTrade& trade) {
    feature::sendRequest<proto::SellStockRequestData>([&](auto& request) {
        name(trade.stock, request);
        request.set_stocknum(std::to_string(trade.shares));
    });
}

void CStockRequestProxy::doBuyStockReq(const StockTrade& trade) {
    feature::sendRequest<proto::BuyStockRequestData>([&](auto& request) {
        name(trade.stock, request);
        request.set_stocknum(trade.shares);
    });
}

void CStockRequestProxy::doGambleStockReq(const StockBet& bet) {
    feature::sendRequest<proto::GambleStockRequestData>([&](auto& request) {
        name(bet.stock, request);
        request.set_type(bet.direction);
        request.set_gold(bet.gold);
    });
}
