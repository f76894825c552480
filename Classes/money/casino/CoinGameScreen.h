#pragma once

#include "money/casino/CasinoProxies.h"
#include "money/casino/CasinoScreen.h"

class CPlayer;

// A screen on which the player pays a coin for a round of a game. The server takes the coin and counts the
// rounds of the day.
class CoinGameScreen : public CasinoScreen {
  public:
    using CasinoScreen::CasinoScreen;

    // The server has taken the coin for a round.
    virtual void gameStarted() = 0;

  protected:
    bool init(const std::string& layout, CoinGame game);
    virtual void showFunds();

    // Whether the player may play at all; if not, the screen says why.
    virtual bool isFit(const CPlayer&) { return true; }
    virtual void noRoundsLeft() { showPanel("panel_notimes"); }
    virtual void goBack();
    virtual void buyCoins() = 0;

  private:
    void enter();

    CoinGame game_{};
};
