#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CMailMainMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMailMainMediator";
    CMailMainMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_MAIL_PLIST};
};

class CMessageCenterMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMessageCenterMediator";
    CMessageCenterMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
