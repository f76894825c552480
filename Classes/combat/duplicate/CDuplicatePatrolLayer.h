#pragma once

#include "combat/duplicate/PatrolFightScreen.h"

class Spotlight;

// A patrol around the capital: a ship searches the ground until it meets the next enemy.
class CDuplicatePatrolLayer : public PatrolFightScreen {
  public:
    CDuplicatePatrolLayer(std::weak_ptr<feature::ScreenMediator> mediator, int progress);
    bool init() override;

    void receivePatrolChallenge() override;

  private:
    void beginPatrolMove();
    void requireBattle() override;
    void battleOver(const PatrolFight&) override { leave(); }

    int progress_;
    std::shared_ptr<engine::Widget> ship_;
    std::shared_ptr<Spotlight> light_;
};
