/*
 * Separates what the exchange asks of the server from what it hears back: one proxy sends the
 * requests, the other turns a reply into a notification.
 */
#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class PrizeExchangeResponseData;
}

struct CoinPurchase {
    /* These values are sent unchanged as the request's type, so they can't be renumbered here
       alone. */
    enum Currency { Gold = 1, Diamonds = 2 };
    Currency currency = Gold;
    int coins = 0;
};

class CRechargeRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CRechargeRequestProxy";
    CRechargeRequestProxy() : Proxy(NAME) {}

    void doChargeCoinReq(const CoinPurchase& purchase);
    void doPrizeExchangeReq(const int& prize);
};

class CRechargeResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CRechargeResponseProxy";
    CRechargeResponseProxy();

  private:
    void onPrizeExchangeRes(const proto::PrizeExchangeResponseData& reply);
};
