#pragma once

#include "core/ui/DoorLayer.h"

// The entrance of the stock exchange, which is open in the daytime.
class CStockDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    bool isOpen();
    void showHoldings();
    void showBets();
};
