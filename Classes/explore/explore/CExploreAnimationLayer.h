#pragma once

#include "explore/explore/ExploreEvents.h"
#include "explore/explore/RewardScreen.h"

// The walk through an area, which ends with what the player meets there.
class CExploreAnimationLayer : public RewardScreen {
  public:
    CExploreAnimationLayer(std::weak_ptr<feature::ScreenMediator> mediator, ExploreEvent event)
        : RewardScreen(std::move(mediator), RewardKind::TreasureBox), event_(std::move(event)) {}
    bool init() override;
    void onEnter() override;
    void onExit() override;

  private:
    void arrive();
    void showFigure();
    void hideFigure();
    void meet();
    void openTreasureBox();

    ExploreEvent event_;
    std::shared_ptr<engine::Widget> walk_;
    std::shared_ptr<engine::Widget> figure_;
    float volume_ = 0;  // of the music, which grows quieter when something happens
};
