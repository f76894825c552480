#pragma once

#include "money/casino/CasinoScreen.h"
#include "money/casino/exchange/WayBack.h"

// A screen of the exchange, which leads back to where the player came from.
class ExchangeScreen : public CasinoScreen {
  public:
    ExchangeScreen(std::weak_ptr<feature::ScreenMediator> mediator, WayBack wayBack)
        : CasinoScreen(std::move(mediator)), wayBack_(wayBack) {}

  protected:
    bool init(const std::string& layout);
    virtual void goBack();

  private:
    const WayBack wayBack_;
};
