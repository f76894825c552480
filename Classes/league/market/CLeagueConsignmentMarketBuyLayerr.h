#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "league/LeagueRecords.h"
#include "league/market/MarketScreen.h"

// What others offer on the market, which the player may filter, search and buy.
class CLeagueConsignmentMarketBuyLayerr : public MarketScreen {
  public:
    CLeagueConsignmentMarketBuyLayerr(std::weak_ptr<feature::ScreenMediator> mediator,
                                      const std::vector<ConsignmentInfo>& offers);
    bool init() override;

    // The server has confirmed the purchase.
    void buyItemRes();

  private:
    using ItemFilter = std::function<bool(const MarketItem& item)>;
    struct Offer {
        ConsignmentInfo terms;
        MarketItem item;
    };
    void bindFilters();
    void showOffers(const ItemFilter& isShown);
    void search();
    void select(const Offer& offer);
    void buy(const Offer& offer);
    void showReceipt(const Offer& offer);
    void showSurplus();  // on the receipt, while that is open

    std::vector<Offer> offers_;
    std::optional<Offer> ordered_;
};
