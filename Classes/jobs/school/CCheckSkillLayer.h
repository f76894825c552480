#pragma once

#include "core/feature/Screen.h"

// The player's six skills: grade, name and progress.
class CCheckSkillLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

  private:
    void showSkills();
};
