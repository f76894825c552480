#pragma once

#include <string>
#include <utility>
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

    // Whether this module waits for such an answer, once for each question. The mall asks the same, and its
    // answers must not open the player's home.
    bool takeFurnitureQuestion() { return std::exchange(awaitsFurniture_, false); }
    bool takeCountsQuestion() { return std::exchange(awaitsCounts_, false); }

  private:
    bool awaitsFurniture_ = false, awaitsCounts_ = false;
};
