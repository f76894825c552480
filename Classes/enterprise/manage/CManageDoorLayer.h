#pragma once

#include "core/ui/DoorLayer.h"

// The entrance of the player's company.
class CManageDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;
};
