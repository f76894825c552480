#pragma once

#include "Consume.pb.h"
#include "core/modules/ResponsePipe.h"
#include "shopping/mall/FallingPrice.h"
#include "shopping/shared/ShopScreen.h"

namespace proto {
class GetFurnitureAndBagInfoResponseData;
}

// One piece of furniture, for a short time and at a price that falls while the player hesitates.
class CMallHomePlaceSalesLayer : public ShopScreen {
  public:
    CMallHomePlaceSalesLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                             const proto::SalesInfoResponseData& sale)
        : ShopScreen(std::move(mediator)), itemId_(sale.itemid()), secondsLeft_(sale.time()) {}
    bool init() override;
    void onEnter() override;

    void showPlayerFurinteCount(const proto::GetFurnitureAndBagInfoResponseData& space);
    void salesOverRes(const ServerResponseInfo& result);

  private:
    void showItem();
    void showPrice();
    void startSaleTime();
    void passSecond();
    void askToBuy();
    void buy();

    const int itemId_, secondsLeft_;
    Goods item_;
    FallingPrice price_;
    feature::Dialog question_;  // whether to buy
};
