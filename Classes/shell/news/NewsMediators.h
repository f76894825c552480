#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// One for each page of the newspaper.

class CNewsMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CNewsMediator";
    CNewsMediator() : ScreenMediator(NAME) {}
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_NEWS_PLIST};
};

class CNewsTodayTrendsMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CNewsTodayTrendsMediator";
    CNewsTodayTrendsMediator() : ScreenMediator(NAME) {}
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};

class CAchievementMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CAchievementMediator";
    CAchievementMediator() : ScreenMediator(NAME) {}
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
