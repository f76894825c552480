#pragma once

#include "league/fight/SocietyFightScreen.h"

// The fight of the evening, before the player takes part in it.
class CLeagueSocietiesFightingLayer : public SocietyFightScreen {
  public:
    using SocietyFightScreen::SocietyFightScreen;
    bool init() override;

  private:
    void showTime(int now) override;
    void enterBattle();
};
