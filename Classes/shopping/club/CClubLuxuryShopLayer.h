#pragma once

#include "shopping/shared/ShopScreen.h"

class CClubLuxuryShopLayer : public GoodsShop {
  public:
    explicit CClubLuxuryShopLayer(std::weak_ptr<feature::ScreenMediator> mediator);
    bool init() override;

  private:
    void showFunds() override { showGold("lab_my_cash_god", "lab_my_save_god"); }
};
