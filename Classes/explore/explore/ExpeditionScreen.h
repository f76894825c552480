#pragma once

#include "explore/explore/ExploreScreen.h"

// A screen that sends the player out. It tells how many expeditions are left and how fit the player is.
class ExpeditionScreen : public ExploreScreen {
  public:
    using ExploreScreen::ExploreScreen;

  protected:
    void showFitness();
    // Who isn't fit is told where to recover.
    void explore(int area);
};
