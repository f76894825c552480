#pragma once

#include "money/stock/CStockModuleFacade.h"
#include "money/stock/StockScreen.h"

// The shares on the market. The player buys some, or bets on whether their price will rise or fall.
class CStockBuyLayer : public StockScreen {
  public:
    CStockBuyLayer(std::weak_ptr<feature::ScreenMediator> mediator, const StockList& stocks, StockMode mode)
        : StockScreen(std::move(mediator)),
          stocks_(stocks),
          trade_(mode == StockMode::Bet ? Bet : Purchase) {}
    bool init() override;

    // The server has taken the purchase, or the bet.
    void showBuyResult();
    void showGamleResult();

  private:
    // What a purchase and a bet do differently.
    struct Trade;
    static const Trade Purchase, Bet;

    void updateListView();
    void onSelectListView(int index);
    void updateShowPanel();
    void onCickBuyButton();
    void showSliderPanelByType();
    void chooseShares();
    void chooseStake();
    void showBuyPromoptPanel();
    void reqBuyStock();
    void seletGamblePanel();
    void onSelectGamleUpOrDown(StockBet::Direction direction);
    const proto::StockInfo& selected() const { return stocks_[selected_]; }

    const StockList stocks_;  // never empty
    const Trade& trade_;
    int selected_ = 0;
    int amount_ = 0;  // last asked for: shares, or gold
    StockBet::Direction direction_ = StockBet::Rise;
};
