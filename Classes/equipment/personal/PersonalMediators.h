#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// Leads to the pages, and shows the three about the player.
class CPersonalMediator : public feature::ScreenMediator {
  public:
    CPersonalMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_PERSONAL_PLIST};
};

struct CPersonalRobotMediator : feature::ScreenMediator {
    CPersonalRobotMediator();
};

struct CPersonalRobotUpgradeMediator : feature::ScreenMediator {
    CPersonalRobotUpgradeMediator();
};

struct CPersonalWeaponMediator : feature::ScreenMediator {
    CPersonalWeaponMediator();
};

struct CPersonalWeaponChangeMediator : feature::ScreenMediator {
    CPersonalWeaponChangeMediator();
};

struct CPersonalWeaponInlayMediator : feature::ScreenMediator {
    CPersonalWeaponInlayMediator();
};

class CPersonalStrengArmsMediator : public feature::ScreenMediator {
  public:
    CPersonalStrengArmsMediator();

  private:
    void strengthened();
};
