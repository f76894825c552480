#pragma once

#include "residence/domicile/HomeScreen.h"

// The first visit of the day brings the wage of the player's spouse.
class CDomicileSpouseWageLayer : public HomeScreen {
  public:
    using HomeScreen::HomeScreen;
    bool init() override;
};
