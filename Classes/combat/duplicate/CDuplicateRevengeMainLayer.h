#pragma once

#include "combat/duplicate/AttemptsScreen.h"
#include "combat/duplicate/RescueRun.h"

// The global rescue: the task that suits the player's robot, and the start alone or with friends.
class CDuplicateRevengeMainLayer : public AttemptsScreen {
  public:
    CDuplicateRevengeMainLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                               std::shared_ptr<RescueRun> run, int bought);
    bool init() override;

  private:
    int price() const override { return 20; }
    void checkTask();
    void showTask();
    void startAlone();

    std::shared_ptr<RescueRun> run_;
};
