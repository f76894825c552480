#pragma once

#include "core/feature/Screen.h"
#include "social/chat/FriendInfo.h"

// What the player may learn from a friend.
class CChatSkillTeachLayer : public feature::Screen {
  public:
    CChatSkillTeachLayer(std::weak_ptr<feature::ScreenMediator> mediator, FriendInfo teacher)
        : Screen(std::move(mediator)), teacher_(std::move(teacher)) {}
    bool init() override;

    void skillTeachRes();

  private:
    void select(int slot);
    void learn();

    const FriendInfo teacher_;
    int slot_ = 0;  // of the selected skill; 0: none
};
