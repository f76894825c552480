#pragma once

#include "residence/domicile/HomeScreen.h"

// All houses of the city to look at, with the player's own marked.
class CDomicileMoreHousingLayer : public HomeScreen {
  public:
    using HomeScreen::HomeScreen;
    bool init() override;

  private:
    void fill(std::string_view list, const std::vector<House>& houses, int ownHouse);
    void display(const House& house);
};
