#pragma once

#include "core/feature/ResponseProxy.h"

class CStockResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CStockResponseProxy";
    CStockResponseProxy();

  private:
    template <class Message>
    void relayStocks(int notification, int type = 0);
};
