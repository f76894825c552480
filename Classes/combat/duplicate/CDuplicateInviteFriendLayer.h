#pragma once

#include <array>
#include <optional>

#include "combat/duplicate/RescueRun.h"
#include "core/feature/Screen.h"

// Up to three friends join the player's squad. A touch on an empty place opens the list of friends.
class CDuplicateInviteFriendLayer : public feature::Screen {
  public:
    CDuplicateInviteFriendLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                std::shared_ptr<RescueRun> run, std::vector<SquadMember> friends)
        : Screen(std::move(mediator)), run_(std::move(run)), available_(std::move(friends)) {}
    bool init() override;

    void showFriends(const std::vector<SquadMember>& friends);
    // The friend at that place of the list takes the place that was touched.
    void excuteAddFriend(const int& index);

  private:
    struct Place {
        std::shared_ptr<engine::Widget> panel;
        std::optional<SquadMember> member;
    };
    void addFriendEvent(int place);
    void cancelFriendEvent(int place);
    void showPlace(const Place& place);
    void setStatusValue();
    void confirmChallenge();

    std::shared_ptr<RescueRun> run_;
    std::vector<SquadMember> available_;
    std::array<Place, 3> places_;
    int currentPlace_ = 0;
};
