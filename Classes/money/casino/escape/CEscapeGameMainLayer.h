#pragma once

#include "money/casino/CoinGameScreen.h"

// The way into the escape game.
class CEscapeGameMainLayer : public CoinGameScreen {
  public:
    using CoinGameScreen::CoinGameScreen;
    bool init() override;
    void gameStarted() override;

  private:
    void noRoundsLeft() override;
    void buyCoins() override;
};
