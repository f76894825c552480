#pragma once

#include "combat/duplicate/AttemptsScreen.h"

// The daily escort: how far it has come, the patrols left, and the way into the next one.
class CDuplicateRoutineEscortLayer : public AttemptsScreen {
  public:
    CDuplicateRoutineEscortLayer(std::weak_ptr<feature::ScreenMediator> mediator, int bought);
    bool init() override;
    void onEnter() override;

    void setProcessData(const int& progress);

  private:
    int price() const override;
    void beginPatrol();

    int progress_ = 0;
};

// Shows which enemy comes next, on this screen and on the patrol's.
void showEscortProgress(const engine::Node& screen, int progress);
