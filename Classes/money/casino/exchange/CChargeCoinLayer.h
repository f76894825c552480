#pragma once

#include "money/casino/exchange/ExchangeProxies.h"
#include "money/casino/exchange/ExchangeScreen.h"

// Casino coins in three packs, for gold or diamonds.
class CChargeCoinLayer : public ExchangeScreen {
  public:
    using ExchangeScreen::ExchangeScreen;
    bool init() override;
    // The server has confirmed the purchase.
    void showResult();

  private:
    void goBack() override;
    void select(int pack);
    void payWithGold();
    void payWithDiamonds();
    void order(CoinPurchase::Currency currency);

    int pack_ = 0;  // from 0
    int myCoins_ = 0;
    CoinPurchase ordered_;  // until the server has answered
};
