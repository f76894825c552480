/*
 * Declares the entry screen where a patrol or rescue is chosen.
 */
#pragma once

#include "core/ui/DoorLayer.h"

class CDuplicateDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;
};
