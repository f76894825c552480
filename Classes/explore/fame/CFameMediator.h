#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CFameMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CFameMediator";
    CFameMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_FAME_PLIST};
};
