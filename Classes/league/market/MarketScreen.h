#pragma once

#include "core/feature/Screen.h"
#include "engine/ui/Lists.h"
#include "league/market/MarketItem.h"

// What the screens of the consignment market share.
class MarketScreen : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    // "btn_back" sends the notification.
    bool init(const std::string& layout, int backNote);
    void showDiamonds();
    // The list "item_list", which makes its rows like its "item_panel".
    std::shared_ptr<engine::ListView> items_;
};

// Shows an item in a row or on a screen.
void showItem(const engine::Node& where, const MarketItem& item, std::string_view name = "item_name",
              std::string_view description = "item_dec");
// "3 days left"
std::string timeLeftText(int seconds);
