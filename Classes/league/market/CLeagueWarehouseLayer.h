#pragma once

#include <vector>

#include "league/market/MarketScreen.h"

struct CItem;

// The player's items that the market takes; one is chosen for sale.
class CLeagueWarehouseLayer : public MarketScreen {
  public:
    using MarketScreen::MarketScreen;
    bool init() override;
    void onEnter() override;

  private:
    void displayTable(const std::vector<CItem>& items);
    void askFor(int itemType, std::function<void()> answered);
    void onClickItemTypeButton(int itemType);
    void light(int itemType);
};
