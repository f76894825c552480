#pragma once

#include "core/ui/DoorLayer.h"

// The entrance of the bank.
class CFinacialDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void onClickAccessButton();
    void onClickCreditButton();
};
