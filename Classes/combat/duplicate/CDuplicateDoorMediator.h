#pragma once

#include "combat/duplicate/RescueRun.h"
#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CDuplicateDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CDuplicateDoorMediator";
    CDuplicateDoorMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void tellScreen(const CoreMVC::Notification& notification);

    const std::shared_ptr<RescueRun> run_ = std::make_shared<RescueRun>();
    feature::SheetGuard sheets_{Res::UI_SHEET_DUPLICATE_PLIST};
};
