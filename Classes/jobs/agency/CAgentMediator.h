#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CAgentMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CAgentMediator";
    CAgentMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_WORK_PLIST};
};
