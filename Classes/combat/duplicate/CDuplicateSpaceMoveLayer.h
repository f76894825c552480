#pragma once

#include <optional>

#include "combat/duplicate/PatrolFightScreen.h"

class Spotlight;

// The map of the global rescue. Two beams search it; where they meet, a ship lands and finds the stage's
// enemy, or the way to a boss.
class CDuplicateSpaceMoveLayer : public RescueFightScreen {
  public:
    // With a fight that was won elsewhere, the map opens with its report.
    CDuplicateSpaceMoveLayer(std::weak_ptr<feature::ScreenMediator> mediator, std::shared_ptr<RescueRun> run,
                             std::optional<PatrolFight> won)
        : RescueFightScreen(std::move(mediator), std::move(run)), won_(std::move(won)) {}
    bool init() override;

  private:
    void beginPatrolMove();
    void displayNearInfo(engine::Point target);
    void meetEnemy();
    void requireBattle() override;
    void battleOver(const PatrolFight& result) override;
    void showReport(const PatrolFight& won);

    std::optional<PatrolFight> won_;
    std::shared_ptr<engine::Widget> ship_;
    std::shared_ptr<Spotlight> light_;
};
