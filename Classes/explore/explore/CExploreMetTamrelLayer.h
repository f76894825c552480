#pragma once

#include "explore/explore/ExploreScreen.h"

// The craftsman, who works for those who can pay.
class CExploreMetTamrelLayer : public ExploreScreen {
  public:
    using ExploreScreen::ExploreScreen;
    bool init() override;

  private:
    void hire();
};
