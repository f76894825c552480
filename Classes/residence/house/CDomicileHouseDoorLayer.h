#pragma once

#include "core/feature/Screen.h"
#include "residence/house/CHouseModuleFacade.h"

namespace proto {
class GetAreaInfoResponseData;
}

// The four areas of the city. Each is described before the player confirms it.
class CDomicileHouseDoorLayer : public feature::Screen {
  public:
    CDomicileHouseDoorLayer(std::weak_ptr<feature::ScreenMediator> mediator, Deal deal)
        : Screen(std::move(mediator)), deal_(deal) {}
    bool init() override;

    void setAreaVal(const proto::GetAreaInfoResponseData& info);

  private:
    void promptDialog(int area);
    void choose();

    const Deal deal_;
    int chosenArea_ = 0;
};
