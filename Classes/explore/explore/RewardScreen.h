#pragma once

#include <utility>

#include "core/feature/ScreenMediator.h"
#include "explore/explore/CExplorePopUpRewardLayer.h"

// A screen whose event brings a reward, which then opens over it.
class RewardScreen : public ExploreScreen {
  public:
    RewardScreen(std::weak_ptr<feature::ScreenMediator> mediator, RewardKind kind)
        : ExploreScreen(std::move(mediator)), kind_(kind) {}

    void receiveReward(const proto::ExploreResultResponseData& reward) { showReward(kind_, reward); }

  protected:
    // An event has one reward: a second one is not shown.
    void showReward(RewardKind kind, const proto::ExploreResultResponseData& reward) {
        if (std::exchange(isRewarded_, true)) return;
        addChild(engine::create<CExplorePopUpRewardLayer>(mediator(), kind, reward), AboveAll);
    }

  private:
    static constexpr int AboveAll = 11000;
    RewardKind kind_;
    bool isRewarded_ = false;
};
