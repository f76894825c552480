#pragma once

#include "core/feature/Screen.h"
#include "tasks/tv/TvProxies.h"

// A game of the television station: its home page with the rules, or a running game. Each page takes the
// place of the one before and ends its clock.
class TvGameScreen : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    // False when there is no such layout.
    bool openPage(const std::string& layout);
    // The points are those of the attribute that the game asks for.
    bool openHomePage(const std::string& layout, int points, std::function<void()> start);

    // Counts down in "label_time".
    void startClock(int seconds, std::function<void()> timeUp);
    void stopClock();
    bool clockRuns() const;

    void reportScore(TvGame game, int score);

  private:
    std::weak_ptr<engine::Widget> page_;
    int secondsLeft_ = 0;
};
