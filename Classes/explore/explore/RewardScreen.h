#pragma once

#include "core/feature/ScreenMediator.h"
#include "explore/explore/CExplorePopUpRewardLayer.h"
#include "explore/explore/ExploreEvents.h"

// A screen whose event brings a reward, which then opens over it.
class RewardScreen : public ExploreScreen {
  public:
    RewardScreen(std::weak_ptr<feature::ScreenMediator> mediator, RewardKind kind)
        : ExploreScreen(std::move(mediator)), kind_(kind) {}

    void receiveReward(const proto::ExploreResultResponseData& reward) { showReward(kind_, reward); }

  protected:
    // Asks the server for the event's reward. Once none has come, the next call leads back to the area.
    void claimReward(const EventClaim& claim);
    // An event has one reward: a second one is not shown.
    void showReward(RewardKind kind, const proto::ExploreResultResponseData& reward);

  private:
    RewardKind kind_;
    bool isRefused_ = false;
    bool isRewarded_ = false;
};
