#pragma once

#include "core/ui/DoorLayer.h"

// The player's own league: its effects, and the ways to the market and to the fight.
class CLeagueEnterLeagueLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void showEffects();
    void onClickLeftButton() override;
};
