#pragma once

#include "combat/duplicate/RescueRun.h"
#include "combat/shared/PlayerCardScreen.h"

// The friends that can still be invited, over the invitation. A touch on a picture shows the friend's robot.
class CDuplicateFriendListLayer : public PlayerCardScreen {
  public:
    CDuplicateFriendListLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                              std::vector<SquadMember> friends)
        : PlayerCardScreen(std::move(mediator)), friends_(std::move(friends)) {}
    bool init() override;

  private:
    void fillRow(engine::Widget& row, const SquadMember& member, int index, int robotLevel);
    void askForCard(const std::string& name);
    void choose(int index);

    std::vector<SquadMember> friends_;
};
