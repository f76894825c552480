#pragma once

#include "core/feature/Screen.h"

namespace engine {
class PageView;
}

// Six pages that explain the game to a newcomer. They turn by themselves or at a touch; after the last one
// the login goes on.
class CMainStartActionLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;
    bool onTouchBegan(const engine::Touch& touch) override;

  private:
    void updatePageView();
    void jumpToMainPage();

    std::shared_ptr<engine::PageView> pages_;
    int turnedFrom_ = 0;  // the page that was left by the latest turn
    int seconds_ = 0;     // since then
};
