#pragma once

#include "combat/duplicate/PatrolFightScreen.h"

// A boss of the global rescue. The squad fights one after the other, in the order that the player gives them
// by dragging their pictures.
class CDuplicateChallengeLeaderLayer : public RescueFightScreen {
  public:
    using RescueFightScreen::RescueFightScreen;
    bool init() override;

  private:
    void showBoss();
    void showMember(int place);
    // Who has fought stays in place.
    bool canDrag(int place) const override { return place >= fighter_ && !isWaiting(); }
    void dropped(int source, int target) override;

    void confirmChallengeEvent();
    void requireBattle() override;
    void battleOver(const PatrolFight& result) override;
    void markLost(int place);
    std::string fighterName() const;

    std::vector<SquadMember> members_;
    std::vector<std::shared_ptr<engine::Widget>> places_;
    int fighter_ = 0;  // whose turn it is
};
