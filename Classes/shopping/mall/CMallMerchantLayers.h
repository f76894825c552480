#pragma once

#include "Consume.pb.h"
#include "shopping/shared/ShopScreen.h"

// The stores of merchants outside the game.
class CMallMerchantExperienceLayer : public ShopScreen {
  public:
    CMallMerchantExperienceLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                 proto::GetThirdPartyStoreListResponseData stores)
        : ShopScreen(std::move(mediator)), stores_(std::move(stores)) {}
    bool init() override;

  private:
    void showFunds() override {}
    void fillRow(engine::Widget& row, const proto::ThirdPartyStore& store, const QVJson& known);

    const proto::GetThirdPartyStoreListResponseData stores_;
};

// A visit to one of them, which may bring a reward.
class CMallMerchantEnterShopLayer : public ShopScreen {
  public:
    CMallMerchantEnterShopLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                proto::GetThirdPartyStoreInfoResponseData store)
        : ShopScreen(std::move(mediator)), store_(std::move(store)) {}
    bool init() override;
    void onEnter() override;

  private:
    void goBack() override;
    void showFunds() override {}
    void showReward();
    void showCategory();

    const proto::GetThirdPartyStoreInfoResponseData store_;
};
