#pragma once

#include "core/ui/DoorLayer.h"

class CArenaDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;
};
