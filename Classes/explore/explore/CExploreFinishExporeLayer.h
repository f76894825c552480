#pragma once

#include "explore/explore/ExpeditionScreen.h"

// Between two expeditions into the same area.
class CExploreFinishExporeLayer : public ExpeditionScreen {
  public:
    CExploreFinishExporeLayer(std::weak_ptr<feature::ScreenMediator> mediator, int area)
        : ExpeditionScreen(std::move(mediator)), area_(area) {}
    bool init() override;
    void onEnter() override;

  private:
    int area_;
};
