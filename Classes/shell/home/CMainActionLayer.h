#pragma once

#include <memory>

#include "core/feature/Screen.h"

class CityTraffic;

// The arrival in the city. A new player sees a short introduction; everybody else goes straight home.
class CMainActionLayer : public feature::Screen {
  public:
    explicit CMainActionLayer(std::weak_ptr<feature::ScreenMediator> mediator);
    ~CMainActionLayer() override;

    bool init() override;
    void onEnter() override;

  private:
    void playIntroduction();
    void gotoMainLayer();

    std::unique_ptr<CityTraffic> traffic_;
};
