#pragma once

#include "core/feature/ResponseProxy.h"

// A visit to a company, for the price that the player has agreed to.
struct ConsumeOrder {
    std::string enterpriseId;
    int price = 0;
};

class CCBDRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CCBDRequestProxy";
    CCBDRequestProxy() : Proxy(NAME) {}

    void doGetPrivateEnterpriseListReq();
    void doConsumeReq(const ConsumeOrder& order);
};

class CCBDResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CCBDResponseProxy";
    CCBDResponseProxy();
};
