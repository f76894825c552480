#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// The entrance and the player's own shares.
class CStockDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CStockDoorMediator";
    CStockDoorMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_STOCK_PLIST};
};

// The market, where the player buys or bets.
class CStockBuyAndGambleMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CStockBuyAndGambleMediator";
    CStockBuyAndGambleMediator();

  private:
    void openMarket(const CoreMVC::Notification& offers);
};
