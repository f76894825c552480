#pragma once

#include "core/ui/DoorLayer.h"

class CGuildhallDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;
};
