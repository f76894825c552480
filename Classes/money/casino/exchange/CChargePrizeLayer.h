#pragma once

#include "money/casino/exchange/ExchangeScreen.h"

// Prize points of the casino are exchanged for one of three surprises.
class CChargePrizeLayer : public ExchangeScreen {
  public:
    using ExchangeScreen::ExchangeScreen;
    bool init() override;
    // The server has sent the prize.
    void showResult(const int& itemId);

  private:
    void select(int prize);
    void exchange(int prize);
    void showPoints();
};
