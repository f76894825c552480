#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// The entrance of the agency.
class CDomicileInitializeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CDomicileInitializeMediator";
    CDomicileInitializeMediator();
};

// The choice of an area.
class CDomicileHouseDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CDomicileHouseDoorMediator";
    CDomicileHouseDoorMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_HOUSE_PLIST};
};

// The houses for sale and for rent.
class CDomicileHouseHireAndBuyMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CDomicileHouseHireAndBuyMediator";
    CDomicileHouseHireAndBuyMediator();
};
