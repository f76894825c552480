#pragma once

#include "core/ui/DoorLayer.h"

class CFameDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;
    void onEnter() override;
};
