#pragma once

#include "core/constants/Res.h"
#include "core/feature/SheetGuard.h"
#include "shopping/shared/ShopMediator.h"

class CClubDoorMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CClubDoorMediator";
    CClubDoorMediator();

  private:
    feature::SheetGuard sheet_{Res::UI_SHEET_CLUB_PLIST};
};

class CClubBusinessMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CClubBusinessMediator";
    CClubBusinessMediator();
};

class CClubLuxuryMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CClubLuxuryMediator";
    CClubLuxuryMediator();
};

class CClubProductionPlanMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CClubProductionPlanMediator";
    CClubProductionPlanMediator();
};
