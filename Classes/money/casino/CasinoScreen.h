#pragma once

#include "core/feature/Screen.h"

// A screen with rules to read, and with music of its own that ends when it leaves.
class CasinoScreen : public feature::Screen {
  public:
    using Screen::Screen;
    void onExit() override;

  protected:
    // The button that shows the rules of the game.
    void bindGuide();

    void playMusic(const std::string& file);
    void stopMusic();

  private:
    bool playsMusic_ = false;
};
