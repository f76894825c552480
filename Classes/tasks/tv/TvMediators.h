#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CTVStationDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTVStationDoorMediator";
    CTVStationDoorMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_TVSTATION_PLIST};  // of all screens of the station
};

class CTVStationIdiomsMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTVStationIdiomsMediator";
    CTVStationIdiomsMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};

class CTVStationUnlikeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTVStationUnlikeMediator";
    CTVStationUnlikeMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
