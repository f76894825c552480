#pragma once

#include "core/ui/LevelOpenUtil.h"
#include "social/chat/PeoplePage.h"

// The player's friends. A row's arrow slides in the buttons to chat, to learn and to end the friendship.
class CChatFriendListLayer : public PeoplePage {
  public:
    using PeoplePage::PeoplePage;
    bool init() override;
    void delFriendResultRes() { removeChosen(); }

  private:
    void showCount() override;
    void fillRow(engine::Widget& row, const FriendInfo& person) override;
    void bindRow(engine::Widget& row, const FriendInfo& person);
    void confirmDelete(const FriendInfo& person);

    const FriendTitles titles_;
    const LevelOpenUtil::Requirement lessons_ = LevelOpenUtil::getModelOpenLevel(ELevelOpen::TeachSkill);
};
