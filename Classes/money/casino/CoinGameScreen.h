#pragma once

#include "money/casino/CasinoProxies.h"
#include "money/casino/CasinoScreen.h"

class CPlayer;

// A screen on which the player pays a coin for a round of a game. The server takes the coin and counts the
// rounds of the day.
class CoinGameScreen : public CasinoScreen {
  public:
    using CasinoScreen::CasinoScreen;

  protected:
    bool init(const std::string& layout, CoinGame game);
    virtual void showFunds();

    // Whether the player may play at all; if not, the screen says why.
    virtual bool isFit(const CPlayer&) { return true; }
    virtual void noRoundsLeft() { showPanel("panel_notimes"); }
    virtual void goBack();
    virtual void buyCoins() = 0;
    // Leaves for the place where coins are bought, to come back with the start type.
    void leaveToBuyCoins(int startType);

  private:
    void enter();

    CoinGame game_{};
};
