#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CCasinoChargeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCasinoChargeMediator";
    CCasinoChargeMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    template <class T>
    void open(const CoreMVC::Notification& notification);

    feature::SheetGuard sheets_{Res::UI_SHEET_RECHARGE_PLIST};
};
