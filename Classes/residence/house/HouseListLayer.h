#pragma once

#include "core/feature/Screen.h"
#include "engine/ui/Lists.h"
#include "residence/house/CHouseModuleFacade.h"
#include "residence/shared/House.h"

// The houses on offer in an area, one on each page.
class HouseListLayer : public feature::Screen {
  public:
    HouseListLayer(std::weak_ptr<feature::ScreenMediator> mediator, int area, Deal deal);
    bool init() override;

    // The chosen house is the player's.
    void onGetHouseSuccess();

  private:
    void addPage(engine::PageView& pages, const House& house, int picture);
    const House* shownHouse() const;
    void confirm();
    void gotoHouse();

    const int area_;
    const Deal deal_;
    std::vector<House> houses_;
};

class CDomicileBuyHouseLayer : public HouseListLayer {
  public:
    CDomicileBuyHouseLayer(std::weak_ptr<feature::ScreenMediator> mediator, int area)
        : HouseListLayer(std::move(mediator), area, Deal::Buy) {}
};

class CDomicileHireHouseLayer : public HouseListLayer {
  public:
    CDomicileHireHouseLayer(std::weak_ptr<feature::ScreenMediator> mediator, int area)
        : HouseListLayer(std::move(mediator), area, Deal::Rent) {}
};
