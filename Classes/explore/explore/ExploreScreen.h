#pragma once

#include "core/feature/Screen.h"

// A screen of an expedition.
class ExploreScreen : public feature::Screen {
  public:
    static constexpr const char* Music = "sound/explore/ExploreBackGround.mp3";
    using Screen::Screen;
    void onExit() override;

  protected:
    // Back to the area's screen, where the next expedition can begin.
    void returnToArea(int area);
    // The city lies below: this screen and the module go.
    void leave();
};
