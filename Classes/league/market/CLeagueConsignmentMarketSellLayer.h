#pragma once

#include <vector>

#include "league/LeagueRecords.h"
#include "league/market/MarketScreen.h"

// What the player has on sale, and can withdraw. There may be three offers at a time.
class CLeagueConsignmentMarketSellLayer : public MarketScreen {
  public:
    CLeagueConsignmentMarketSellLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                      std::vector<ConsignmentInfo> offers)
        : MarketScreen(std::move(mediator)), offers_(std::move(offers)) {}
    bool init() override;

    // The server has confirmed the withdrawal.
    void cancleConsignmentDialog();

  private:
    bool isFull() const;
    void showOffers();

    std::vector<ConsignmentInfo> offers_;
    std::string withdrawnId_;
    std::string sellPicture_;  // of the button, while there is room
};
