#pragma once

#include "core/feature/Screen.h"

// The makers' logo and name. Leads on after five seconds or at a touch.
class CGameGuideLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;
    bool onTouchBegan(const engine::Touch& touch) override;
};
