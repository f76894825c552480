#pragma once

#include "core/ui/DoorLayer.h"

// The entrance: joining a league or changing to another, and the way into one's own.
class CLeagueDoorLayer : public DoorLayer {
  public:
    CLeagueDoorLayer(std::weak_ptr<feature::ScreenMediator> mediator, int daysToWait)
        : DoorLayer(std::move(mediator)), daysToWait_(daysToWait) {}
    bool init() override;

  private:
    void enter();
    void join();
    void change();
    bool mustWait();  // since the last change; the player is then told

    const int daysToWait_;
};
