#pragma once

#include "shopping/mall/WeaponOffers.h"
#include "shopping/shared/ShopScreen.h"
#include "shopping/shared/Tabs.h"

// Weapons for the player's robot, on four pages.
class CMallBuyWeaponsLayer : public GoodsShop {
  public:
    explicit CMallBuyWeaponsLayer(std::weak_ptr<feature::ScreenMediator> mediator);
    bool init() override;

  private:
    enum Page { Standing, Hot, Special, About };

    void goBack() override;
    void sold(const Goods& goods) override;
    void showPage(int page);
    void bindOffer(const engine::Node& root, const char* button, const WeaponOffer* offer);
    void bindStandingOffers();
    void fillHotOffers();
    void fillWeapon(engine::Widget& row, const WeaponOffer& offer);

    WeaponOffers offers_;
    Tabs tabs_;
    std::shared_ptr<engine::Widget> page_;  // none for the standing offers, which the layout holds
};
