#pragma once

#include "core/ui/DoorLayer.h"
#include "residence/domicile/Home.h"

// The room: what the home offers, and the ways to its furniture, the bag, the synthesis and the other houses.
class CDomicileRoomLayer : public DoorLayer {
  public:
    CDomicileRoomLayer(std::weak_ptr<feature::ScreenMediator> mediator, Home home)
        : DoorLayer(std::move(mediator)), home_(std::move(home)) {}
    bool init() override;

  private:
    const Home home_;
};
