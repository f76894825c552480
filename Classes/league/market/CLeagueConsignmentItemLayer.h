#pragma once

#include "league/market/MarketScreen.h"

// The price of an item that the player puts up for sale.
class CLeagueConsignmentItemLayer : public MarketScreen {
  public:
    CLeagueConsignmentItemLayer(std::weak_ptr<feature::ScreenMediator> mediator, ItemForSale item)
        : MarketScreen(std::move(mediator)), item_(std::move(item)) {}
    bool init() override;

    // The server has put it up.
    void consignmentFinishRes();

  private:
    void showGold();
    void sell();

    const ItemForSale item_;
};
