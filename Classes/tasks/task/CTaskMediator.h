#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CTaskMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CTaskMediator";
    CTaskMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_TIGER_PLIST, "Animation/TaskAcceptButtonAnmation0.plist"};
};
