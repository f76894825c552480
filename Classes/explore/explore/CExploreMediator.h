#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CExploreMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CExploreMediator";
    CExploreMediator() : ScreenMediator(NAME) {}

    void onRegister() override;
    void onRemove() override;
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void showScreen(const CoreMVC::Notification& notification);
    void tellScreen(const CoreMVC::Notification& notification);

    feature::SheetGuard sheets_{Res::UI_SHEET_EXPLORE_PLIST, Res::UI_SHEET_EXPLORE_FIGURE_PLIST,
                                Res::UI_SHEET_EXPLORE_CONTENT_PLIST};
};
