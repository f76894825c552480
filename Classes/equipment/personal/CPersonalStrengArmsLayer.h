#pragma once

#include "equipment/personal/PersonalScreen.h"
#include "equipment/personal/RobotRules.h"

// Where a weapon is strengthened for diamonds, step by step, and takes a miracle stone.
class CPersonalStrengArmsLayer : public WeaponScreen {
  public:
    using WeaponScreen::WeaponScreen;
    bool init() override;
    void showStrengResult();
    void intoStoneRes();

  private:
    void showWeapon();
    void showLimits();
    void showGains();
    void strengthen();
    int leftForPlayer() const;
    int leftForWeapon() const { return weapon().intensifyMax - weapon().intensifyCount; }

    Strengthening next_;
};
