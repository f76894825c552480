#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"
#include "money/casino/exchange/WayBack.h"

class CCasinoChargeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCasinoChargeMediator";
    CCasinoChargeMediator();

  private:
    template <class Shop>
    void openFor(const WayBack& caller);
    feature::SheetGuard sheets_{Res::UI_SHEET_RECHARGE_PLIST};
};
