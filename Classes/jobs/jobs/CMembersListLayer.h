#pragma once

#include "Work.pb.h"
#include "core/feature/Screen.h"
#include "core/mvc/Notification.h"

// The colleagues in a private company, whose cards the player may look at and who may become friends.
class CMembersListLayer : public feature::Screen {
  public:
    CMembersListLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                      proto::GetColleagueListResponseData colleagues)
        : Screen(std::move(mediator)), colleagues_(std::move(colleagues)) {}
    bool init() override;

    void oopAddFriendView(const proto::GetPlayerInfoResponseData& card);
    void addFriendInfoRes(const CoreMVC::Notification& answer);

  private:
    void askForFriendship();

    const proto::GetColleagueListResponseData colleagues_;
    proto::Friends selected_;
    std::weak_ptr<engine::Node> card_;
};
