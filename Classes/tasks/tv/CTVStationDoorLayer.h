#pragma once

#include "core/ui/DoorLayer.h"
#include "core/ui/LevelOpenUtil.h"

class CTVStationDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void offer(const char* button, ELevelOpen game, int openNote, const char* introduction);
};
