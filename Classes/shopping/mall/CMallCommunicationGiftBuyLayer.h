#pragma once

#include "shopping/shared/ShopScreen.h"
#include "shopping/shared/Tabs.h"

// Gifts for friends. The list grows as the player looks further down.
class CMallCommunicationGiftBuyLayer : public GoodsShop {
  public:
    explicit CMallCommunicationGiftBuyLayer(std::weak_ptr<feature::ScreenMediator> mediator);
    bool init() override;

  private:
    void showTab(int tab);
    void addRows();

    Tabs tabs_;
    std::shared_ptr<engine::ListView> list_;
    std::vector<Goods> gifts_;  // of the tab
};
