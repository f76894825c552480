#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CClubDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CClubDoorMediator";
    CClubDoorMediator();

  private:
    feature::SheetGuard sheet_{Res::UI_SHEET_CLUB_PLIST};
};

class CClubBusinessMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CClubBusinessMediator";
    CClubBusinessMediator();
};

class CClubLuxuryMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CClubLuxuryMediator";
    CClubLuxuryMediator();
};

class CClubProductionPlanMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CClubProductionPlanMediator";
    CClubProductionPlanMediator();
};
