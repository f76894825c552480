#pragma once

#include <optional>

#include "core/feature/Lists.h"
#include "core/feature/Screen.h"
#include "engine/ui/Lists.h"
#include "shopping/shared/Goods.h"

// A screen of a shopping place. It shows what the player can spend, and leads back to the entrance or home.
class ShopScreen : public feature::Screen {
  public:
    using Screen::Screen;
    // The notification that shows the entrance, in each of these modules.
    static constexpr int ShowEntrance = 1000;

  protected:
    // The sound is that of the buttons that lead back and that buy goods.
    bool init(int moduleId, const std::string& layout, feature::Sound sound = feature::Sound::None);
    virtual void goBack() { notify(ShowEntrance); }
    virtual void showFunds() { showGold("Label_cash_god", "Label_save_god"); }
    // The player's gold and what is in the bank.
    void showGold(std::string_view cashLabel, std::string_view savingsLabel);

    feature::Sound sound_ = feature::Sound::None;
};

// A shop that sells goods. Each of its shops says how:
struct ShopTerms {
    int buyNote = 0;  // the notification that asks the server; body: the item's id, an int
    const char* shortageText = "";
    struct {
        const char *name, *description, *price, *icon, *button;
    } row;  // the widgets of a row
    Currency currency = Currency::Gold;
    const char* receipt = "HomePlacenBuySuccessUI.json";
};

class GoodsShop : public ShopScreen {
  public:
    GoodsShop(std::weak_ptr<feature::ScreenMediator> mediator, const ShopTerms& terms)
        : ShopScreen(std::move(mediator)), terms_(terms) {}

    // The server has confirmed the purchase.
    void purchased();

  protected:
    // Shows goods in a row, whose button buys them.
    void offer(engine::Widget& row, const Goods& goods);
    virtual std::string priceText(const Goods& goods) const {
        return amountText(goods.price, terms_.currency);
    }
    void buy(const Goods& goods);
    virtual void sold(const Goods&) {}

  private:
    void showReceipt(const Goods& goods);

    const ShopTerms terms_;
    std::optional<Goods> ordered_;
};
