#pragma once

#include "core/feature/Screen.h"
#include "league/fight/FightEvening.h"

// A screen of the player's own fight. It shows the time left, and makes way for the results when the fight
// hour is over.
class SocietyFightScreen : public feature::Screen {
  public:
    SocietyFightScreen(std::weak_ptr<feature::ScreenMediator> mediator, FightPairing pairing)
        : Screen(std::move(mediator)), pairing_(std::move(pairing)) {}

  protected:
    bool init(const std::string& layout);
    virtual void showTime(int now) = 0;
    // Fills a text of the language file with the minutes and seconds until then.
    void showTimeLeft(const char* languageKey, int now, int until);

    FightPairing pairing_;

  private:
    void tick();
};
