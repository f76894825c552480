#pragma once

#include "core/feature/ResponseProxy.h"

class CClubRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CClubRequestProxy";
    CClubRequestProxy() : Proxy(NAME) {}

    void doGetBusinessAttrReq();
    void doJoinCompanyPlanReq(const int& type);
    void doBuyItemRequest(const int& itemId);
};

class CClubResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CClubResponseProxy";
    CClubResponseProxy();
};
