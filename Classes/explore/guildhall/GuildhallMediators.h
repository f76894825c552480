#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CGuildhallDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CGuildhallDoorMediator";
    CGuildhallDoorMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_GUILDHALL_PLIST};  // of all screens of the guild hall
};

class CGuildhallExchangeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CGuildhallExchangeMediator";
    CGuildhallExchangeMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void showPage(int kind, int page);
};

class CGuildhallDonationMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CGuildhallDonationMediator";
    CGuildhallDonationMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
