#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// One for each page of the newspaper. A page can do nothing without its module, and goes with it.
class NewsPageMediator : public feature::ScreenMediator {
  public:
    using ScreenMediator::ScreenMediator;
    void onRemove() override { closeScreen(); }
};

class CNewsMediator : public NewsPageMediator {
  public:
    inline static const std::string NAME = "CNewsMediator";
    CNewsMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_NEWS_PLIST};
};

class CNewsTodayTrendsMediator : public NewsPageMediator {
  public:
    inline static const std::string NAME = "CNewsTodayTrendsMediator";
    CNewsTodayTrendsMediator();
};

class CAchievementMediator : public NewsPageMediator {
  public:
    inline static const std::string NAME = "CAchievementMediator";
    CAchievementMediator();
};
