#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CExploreMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CExploreMediator";
    CExploreMediator();
    void onRegister() override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_EXPLORE_PLIST, Res::UI_SHEET_EXPLORE_FIGURE_PLIST,
                                Res::UI_SHEET_EXPLORE_CONTENT_PLIST};
};
