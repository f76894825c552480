#pragma once

#include <optional>

#include "money/stock/StockScreen.h"

// The player's shares: original ones, of a company that the player founded, and issued ones, bought on the
// market. A card for each leads to its panel.
class CStockMystockShowLayer : public StockScreen {
  public:
    CStockMystockShowLayer(std::weak_ptr<feature::ScreenMediator> mediator, const StockList& stocks);
    bool init() override;

    // The shares are sold.
    void showSaleStockResult();

  private:
    enum Panel { NoPanel = 0, Original = 1, Issued = 2, NoOriginal = 3 };

    void updatePanelByType(Panel panel);
    void showOriginal() { updatePanelByType(original_ ? Original : NoOriginal); }
    void updateFoot();
    void onCickFootImgEvent(int card);
    void onCickSaleButton();
    void openSalePanel();
    void onCickConfirmSaleButton();
    void showPromopt2();
    std::optional<proto::StockInfo>& current() { return panel_ == Issued ? issued_ : original_; }

    std::optional<proto::StockInfo> original_, issued_;
    Panel panel_ = NoPanel;
    int card_ = 1;
    int sold_ = 0;  // shares, until the server has answered
};
