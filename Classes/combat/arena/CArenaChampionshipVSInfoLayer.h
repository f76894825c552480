#pragma once

#include "combat/arena/ArenaRules.h"
#include "combat/shared/PlayerCardScreen.h"

// The Sunday's matches to come: when they begin and, for the semifinals, who fights.
class CArenaChampionshipVSInfoLayer : public PlayerCardScreen {
  public:
    CArenaChampionshipVSInfoLayer(std::weak_ptr<feature::ScreenMediator> mediator, ChampionshipVSInfo info,
                                  Match match)
        : PlayerCardScreen(std::move(mediator)), info_(std::move(info)), match_(match) {}
    bool init() override;

  private:
    void createPlayerInfo();

    ChampionshipVSInfo info_;
    Match match_;
};
