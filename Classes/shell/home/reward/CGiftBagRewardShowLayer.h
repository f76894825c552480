#pragma once

#include "core/feature/Screen.h"
#include "shell/home/reward/MainRewardInfo.h"

// Shows what a gift bag held.
class CGiftBagRewardShowLayer : public feature::Screen {
  public:
    explicit CGiftBagRewardShowLayer(GrantedReward reward) : reward_(std::move(reward)) {}
    bool init() override;

  private:
    void showCurrencies();
    void showItems();

    GrantedReward reward_;
};
