#pragma once

#include "core/feature/Screen.h"

// The neighbourhood's street map: the player's house in the middle, other people's around it.
class CCommunityLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

  private:
    void addBuildings();
    void addMyHouse(engine::Widget& cell);
    void addNeighbour(engine::Widget& cell);
    void showInfo(const std::shared_ptr<engine::Widget>& info);
    void leaveForHome(int startType = 0);

    std::weak_ptr<engine::Widget> openInfo_;  // of the building touched last
};
