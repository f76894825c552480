#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// The entrance and the founding of a company.
class CCompanyEntranceMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompanyEntranceMediator";
    CCompanyEntranceMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_IC_PLIST};
};
