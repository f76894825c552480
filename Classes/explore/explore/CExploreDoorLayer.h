#pragma once

#include "explore/explore/ExpeditionScreen.h"

// The way out of the city: the player chooses one of two areas.
class CExploreDoorLayer : public ExpeditionScreen {
  public:
    using ExpeditionScreen::ExpeditionScreen;
    bool init() override;

    void addExploreCountRes();
};
