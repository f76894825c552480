#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CTVStationDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTVStationDoorMediator";
    CTVStationDoorMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_TVSTATION_PLIST};  // of all screens of the station
};

class CTVStationIdiomsMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTVStationIdiomsMediator";
    CTVStationIdiomsMediator();
};

class CTVStationUnlikeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTVStationUnlikeMediator";
    CTVStationUnlikeMediator();
};
