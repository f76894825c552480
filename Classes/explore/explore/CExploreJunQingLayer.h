#pragma once

#include "explore/explore/ExploreEvents.h"
#include "explore/explore/RewardScreen.h"

// A piece of news from the desert. A touch collects what it is worth.
class CExploreJunQingLayer : public RewardScreen {
  public:
    CExploreJunQingLayer(std::weak_ptr<feature::ScreenMediator> mediator, ExploreEvent news)
        : RewardScreen(std::move(mediator), RewardKind::News), news_(std::move(news)) {}
    bool init() override;

  private:
    ExploreEvent news_;
};
