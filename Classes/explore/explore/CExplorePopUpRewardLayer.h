#pragma once

#include "Explore.pb.h"
#include "explore/explore/ExploreScreen.h"

enum class RewardKind { News, StoryWithoutReward, Story, TreasureBox };

// What an expedition has brought: an item, gold or changed attributes. A touch leads on, and without anything
// to show it goes on by itself.
class CExplorePopUpRewardLayer : public ExploreScreen {
  public:
    CExplorePopUpRewardLayer(std::weak_ptr<feature::ScreenMediator> mediator, RewardKind kind,
                             proto::ExploreResultResponseData reward)
        : ExploreScreen(std::move(mediator)), kind_(kind), reward_(std::move(reward)) {}
    bool init() override;
    void onEnter() override;

  private:
    void show(const std::string& layout);
    void showTitle();
    void showItem();
    void showGold();
    void showAttributes();
    void addAttribute(const std::string& name, int change);
    void goOn();

    RewardKind kind_;
    proto::ExploreResultResponseData reward_;
    bool isShown_ = false;
    float lineTop_ = 0;  // of the next attribute
};
