#pragma once

#include "social/chat/PeoplePage.h"

// The players who ask to become friends.
class CChatApplyListLayer : public PeoplePage {
  public:
    using PeoplePage::PeoplePage;
    bool init() override;
    void updateApplyListRes() { removeChosen(); }

  private:
    void showCount() override;
    void fillRow(engine::Widget& row, const FriendInfo& person) override;
    void answer(const FriendInfo& person, bool accepted);
};
