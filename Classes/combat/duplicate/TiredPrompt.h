#pragma once

#include "core/feature/Screen.h"

// Tells the player that the will to fight is gone, over whatever screen it is added to, and offers the way to
// the business district, which ends the patrols. A touch beside the button closes it.
class TiredPrompt : public feature::Screen {
  public:
    enum Way { Entrance = 0, WillpowerShops = 4 };
    TiredPrompt(std::string layout, Way way) : layout_(std::move(layout)), way_(way) {}
    bool init() override;

  private:
    std::string layout_;
    Way way_;
};
