#pragma once

#include <string>
#include <vector>

#include "core/feature/Screen.h"
#include "money/stock/StockTypes.h"

namespace proto {
class GetStockTrendResponseData;
}

// What the screens for the player's shares and for the market have in common.
class StockScreen : public feature::Screen {
  public:
    using Screen::Screen;

    void showTrend(const proto::GetStockTrendResponseData& trend);

  protected:
    static constexpr int Lot = 100;  // shares are traded in lots

    bool init(const std::string& layout);
    void updateHeadShow();
    // Tells of an enterprise on the panel that shows its shares.
    void showEnterprise(const proto::StockInfo& stock);

    // Panels lie over the screen and each other; a touch beside its controls closes a panel.
    feature::Dialog openPanel(const std::string& layout, feature::Sound sound = feature::Sound::None);
    void clearPromopt();  // closes them all

    // Lets the player choose how many units of a maximum to trade, on a panel that was opened.
    void bindAmount(const feature::Dialog& panel, int maximum, int unit, feature::TapAction confirm);
    int chosenAmount(int unit) const;

    // Trading takes a clear head.
    static bool isLogicalEnough();
    static bool isNew(const proto::StockInfo& stock) { return stock.time() == 1; }

  private:
    std::vector<std::weak_ptr<engine::Widget>> panels_;
};
