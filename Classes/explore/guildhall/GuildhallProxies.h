#pragma once

#include "core/feature/ResponseProxy.h"
#include "explore/guildhall/Medals.h"

namespace proto {
class GetItemCountResponseData;
}

class CGuildhallRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CGuildhallRequestProxy";
    CGuildhallRequestProxy() : Proxy(NAME) {}

    void doGetItemCountReq(const int& itemId);
    void doItemExchangeReq(const MedalExchange& exchange);
    void doDonationReq(const std::string& option);
};

class CGuildhallResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CGuildhallResponseProxy";
    CGuildhallResponseProxy();

  private:
    void onGetItemCountRes(const proto::GetItemCountResponseData& reply);
};
