#pragma once

#include <string>
#include <vector>

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CLoginMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CLoginMediator";
    CLoginMediator();

  private:
    void selectFirst(const std::vector<std::string>& characters);

    feature::SheetGuard sheets_{Res::UI_SHEET_LOGIN_PLIST, Res::UI_SHEET_MAIN_PLIST};
};
