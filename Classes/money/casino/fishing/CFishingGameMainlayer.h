#pragma once

#include "money/casino/CoinGameScreen.h"

// The way to the pond, open to those who are in good form.
class CFishingGameMainlayer : public CoinGameScreen {
  public:
    using CoinGameScreen::CoinGameScreen;
    bool init() override;
    void gameStarted() override;

  private:
    bool isFit(const CPlayer& player) override;
    void buyCoins() override;
};
