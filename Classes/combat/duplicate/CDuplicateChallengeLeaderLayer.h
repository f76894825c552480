#pragma once

#include "combat/duplicate/PatrolFightScreen.h"

// A boss of the global rescue. The squad fights one after the other, in the order that the player gives them
// by dragging their pictures.
class CDuplicateChallengeLeaderLayer : public RescueFightScreen {
  public:
    using RescueFightScreen::RescueFightScreen;
    bool init() override;

    bool onTouchBegan(const engine::Touch& touch) override;
    void onTouchMoved(const engine::Touch& touch) override;
    void onTouchEnded(const engine::Touch& touch) override;
    void onTouchCancelled(const engine::Touch& touch) override;

  private:
    void showBoss();
    bool addPlaces();
    void showMember(int place);
    int placeAt(engine::Point point) const;  // -1: none that may still change
    int drop();

    void confirmChallengeEvent();
    void requireBattle() override;
    void battleOver(const PatrolFight& result) override;
    void markLost(int place);
    std::string fighterName() const;

    std::vector<SquadMember> members_;
    std::vector<std::shared_ptr<engine::Widget>> places_;
    int fighter_ = 0;  // whose turn it is

    std::shared_ptr<engine::ImageView> dragImage_;
    int dragFrom_ = -1;  // -1: nobody is dragged
};
