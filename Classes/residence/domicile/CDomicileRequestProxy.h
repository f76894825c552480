#pragma once

#include <string>
#include <vector>

#include "core/mvc/Proxy.h"

// Several items become one.
struct Synthesis {
    int type = 0;
    int itemId = 0;                // of the item table: what it makes
    std::vector<std::string> ids;  // of the player's items that it takes
};

class CDomicileRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CDomicileRequestProxy";
    CDomicileRequestProxy() : Proxy(NAME) {}

    void doGetHouseListReq();
    void doGetFurnitureAndBagInfoReq();
    void SendToBagRequest(const std::string& id);
    void doUseItemReq(const std::string& id);
    void doSellItemReq(const std::string& id);
    void doCompoundReq(const Synthesis& synthesis);
    void doSaveMoneyReq(const int& gold);
};
