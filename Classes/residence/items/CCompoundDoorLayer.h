#pragma once

#include "core/ui/DoorLayer.h"

// The entrance of the synthesis.
class CCompoundDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  protected:
    void onClickLeftButton() override;
};
