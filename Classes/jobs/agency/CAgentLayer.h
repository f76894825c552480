#pragma once

#include "core/ui/DoorLayer.h"

// The agency's entrance, with a door to the city's jobs and one to those of private companies.
class CAgentLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void onClickCityButton();
    void onClickPrivateButton();
};
