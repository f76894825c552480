#pragma once

#include "equipment/personal/PersonalScreen.h"

// Everything that counts about the robot, on one page.
class CPersonalEquipQuickViewLayer : public PersonalScreen {
  public:
    using PersonalScreen::PersonalScreen;
    bool init() override;

  private:
    void showRobot();
    void showTotals();
    void showModules();
};
