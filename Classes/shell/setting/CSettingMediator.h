/*
 * Declares the mediator of the setting pages, which holds their sheet guard for as long as it
 * lives.
 */
#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CSettingMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CSettingMediator";
    CSettingMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_SETTING_PLIST};
};
