#pragma once

#include "core/ui/DoorLayer.h"

// The entrance of the consignment market: to buy or to sell.
class CLeagueConsignmentMarketDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void onClickLeftButton() override;
};
