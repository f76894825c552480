#pragma once

#include "core/ui/DoorLayer.h"

class CCBDDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void enter();
};
