#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// Both screens end with the module, which does everything for them.
class CMailMainMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMailMainMediator";
    CMailMainMediator();
    void onRemove() override { closeScreen(); }

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_MAIL_PLIST};
};

class CMessageCenterMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMessageCenterMediator";
    CMessageCenterMediator();
    void onRemove() override { closeScreen(); }
};
