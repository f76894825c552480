#pragma once

#include "core/ui/DoorLayer.h"
#include "residence/house/CHouseModuleFacade.h"

// The entrance: to buy or to rent. Who has no area yet chooses one first.
class CDomicileInitializeLayer : public DoorLayer {
  public:
    CDomicileInitializeLayer(std::weak_ptr<feature::ScreenMediator> mediator, int area)
        : DoorLayer(std::move(mediator)), area_(area) {}
    bool init() override;

  private:
    void enter(Deal deal, int houses, const char* introduction);

    const int area_;
};
