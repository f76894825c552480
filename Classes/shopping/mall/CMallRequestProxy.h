#pragma once

#include <string>

#include "core/mvc/Proxy.h"

// What the player offers for the item on sale.
struct SaleBid {
    int itemId = 0;
    int price = 0;
};

class CMallRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CMallRequestProxy";
    CMallRequestProxy() : Proxy(NAME) {}

    void doGetThirdPartyStoreListRequest();
    void doGetThirdPartyStoreInfoRequest(const std::string& storeId);
    void doBuyItemRequest(const int& itemId);
    void doSalesBuyRequest(const SaleBid& bid);
    void doSalesInfoRequest();
    void doConsumeAttrReq(const std::string& enterpriseId);
    void doGetConsumeCountReq();
    void doEnterpriseInfoReq();
    void doGetFurnitureAndBagInfoReq();
};
