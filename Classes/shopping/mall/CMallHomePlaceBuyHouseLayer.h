#pragma once

#include <set>

#include "shopping/shared/ShopScreen.h"
#include "shopping/shared/Tabs.h"

namespace proto {
class GetFurnitureAndBagInfoResponseData;
class GetFurnitureListResponseData;
}  // namespace proto

// Furniture, on a tab for each of the attributes that it raises.
class CMallHomePlaceBuyHouseLayer : public GoodsShop {
  public:
    explicit CMallHomePlaceBuyHouseLayer(std::weak_ptr<feature::ScreenMediator> mediator);
    bool init() override;
    void onEnter() override;

    void showPlayerFurinteCount(const proto::GetFurnitureAndBagInfoResponseData& space);
    void getHouseList(const proto::GetFurnitureListResponseData& own);

  private:
    void showTab(int tab);
    std::string priceText(const Goods& goods) const override;
    void sold(const Goods& goods) override;

    Tabs tabs_;
    std::shared_ptr<engine::ListView> list_;
    std::set<int> own_;  // items that the player has
};
