#pragma once

#include "equipment/personal/PersonalScreen.h"

// The robot with the weapons of its three modules. A weapon's picture can be dragged to another module; a
// touch beside it opens the weapon's card.
class CPersonalRobotLayer : public PersonalScreen {
  public:
    using PersonalScreen::PersonalScreen;
    bool init() override;

    void showModuleData();

  private:
    void bindButtons();
    void showRobot();
    void dropped(int source, int target) override;
};
