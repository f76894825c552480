#pragma once

#include "core/ui/DoorLayer.h"

class CProvocativeDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;
};

// How many raids are left today, and the way to the robot's settings.
class CProvocativeMechAttackersLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;
};

// The districts whose companies can be raided.
class CProvocativeSelectAreaLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;
};
