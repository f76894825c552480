#pragma once

#include "core/feature/Screen.h"

// A screen with panels that show when they are needed, and with music of its own that ends when it leaves.
class CasinoScreen : public feature::Screen {
  public:
    using Screen::Screen;
    void onExit() override;

  protected:
    // Hides a panel of the layout. Once shown, a touch hides it again; then `closed` runs.
    void bindPanel(std::string_view panel, std::function<void()> closed = {});
    void showPanel(std::string_view panel, bool shown = true);
    // The button that shows the rules of the game.
    void bindGuide();

    void playMusic(const std::string& file);
    void stopMusic();

  private:
    bool playsMusic_ = false;
};
