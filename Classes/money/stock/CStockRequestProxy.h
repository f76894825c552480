#pragma once

#include <string>

#include "core/mvc/Proxy.h"
#include "money/stock/StockTypes.h"

class CStockRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CStockRequestProxy";
    CStockRequestProxy() : Proxy(NAME) {}

    void doGetMyStockListReq();
    void doGetBuyStockListReq();
    void doGetGambleStockListReq();
    void doGetStockTrendReq(const std::string& bossId);
    void doUndersellStockReq(const StockTrade& trade);
    void doBuyStockReq(const StockTrade& trade);
    void doGambleStockReq(const StockBet& bet);
};
