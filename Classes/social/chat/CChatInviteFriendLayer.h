/*
 * Shows the invitation page, with the tabs and arrows that ChatPage binds.
 */
#pragma once

#include "social/chat/ChatPage.h"

class CChatInviteFriendLayer : public ChatPage {
  public:
    using ChatPage::ChatPage;
    bool init() override { return ChatPage::init() && open("ChatInviteFriendUI.json"); }
};
