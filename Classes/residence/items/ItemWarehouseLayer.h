#pragma once

#include "residence/domicile/HomeScreen.h"
#include "residence/items/OwnedItem.h"

struct CArmorChildEntity;

// The player's bag: all items or those of one kind, to be used, sold or made into others.
class ItemWarehouseLayer : public HomeScreen {
  public:
    ItemWarehouseLayer(std::weak_ptr<feature::ScreenMediator> mediator, bool fromCommunity)
        : HomeScreen(std::move(mediator)), fromCommunity_(fromCommunity) {}
    bool init() override;
    void onEnter() override;

    // One piece of the chosen item is gone.
    void useItemResponse() { pieceLeft("TIPS_CONTENTS_USE_SUCCESS"); }
    void sellItemSuccessCallback() { pieceLeft("TIPS_CONTENTS_SELL_SUCCESS"); }

  private:
    void showTab(int tab);
    void lightTab(int tab);
    void reloadList();
    void fillRow(engine::Widget& row, const OwnedItem& item);
    bool canBeUsed(const OwnedItem& item) const;
    void order(int note, const std::string& itemId);
    void showDetails(const OwnedItem& item);
    void synthesise(const OwnedItem& item);
    void askForWeapon(const std::string& id);
    void showWeapon(const CArmorChildEntity& weapon);
    void pieceLeft(const char* message);

    const bool fromCommunity_;
    int tab_ = 0;  // that the items are of
    std::vector<OwnedItem> items_;
    std::string ordered_;  // the item that the server is asked to use or to sell
};
