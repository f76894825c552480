#pragma once

#include "equipment/personal/PersonalScreen.h"

class WeaponUI;

// A weapon's card, from which the player changes or improves the weapon. The card can step on to the robot's
// other weapons.
class CPersonalEquipmentInfoLayer : public WeaponScreen {
  public:
    using WeaponScreen::WeaponScreen;
    bool init() override;

  private:
    void bind(const std::shared_ptr<engine::Button>& button, int note, bool isGuided);

    std::shared_ptr<WeaponUI> card_;
};
