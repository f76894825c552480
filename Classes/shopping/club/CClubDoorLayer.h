#pragma once

#include "core/ui/DoorLayer.h"

class CClubDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void enter(int place);
};
