#pragma once

#include "core/feature/Screen.h"
#include "league/fight/FightEvening.h"

// How the last fights between the leagues ended.
class CLeagueSocietiesFightingResultLayer : public feature::Screen {
  public:
    CLeagueSocietiesFightingResultLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                        std::vector<FightSide> leagues)
        : Screen(std::move(mediator)), leagues_(std::move(leagues)) {}
    bool init() override;

  private:
    const std::vector<FightSide> leagues_;
};
