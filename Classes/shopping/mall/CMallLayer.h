#pragma once

#include "core/ui/DoorLayer.h"

class CMallLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void enterEquipmentShop();
};
