#pragma once

#include "core/feature/Screen.h"
#include "social/chat/FriendInfo.h"

namespace proto {
class GetChatMsgResponseData;
}
struct ChatLine;

// The chat with one friend. Its lines are kept in the player's record until the logout.
class CChatInstantChatLayer : public feature::Screen {
  public:
    CChatInstantChatLayer(std::weak_ptr<feature::ScreenMediator> mediator, FriendInfo partner)
        : Screen(std::move(mediator)), friend_(std::move(partner)) {}
    bool init() override;
    void onEnter() override;

    void showLines();
    // What the friend wrote while the player was away.
    void getChatMsgRes(const proto::GetChatMsgResponseData& waiting);

  private:
    struct Bubble {
        std::shared_ptr<engine::Widget> icon, background;
    };
    // The side is "my" or "friend", as in the layout's names.
    Bubble makeBubble(const ChatLine& line, const std::string& side, const std::string& avatar) const;
    void placeBubbles();
    void send();

    const FriendInfo friend_;
    std::weak_ptr<engine::TextField> input_;
    std::vector<Bubble> bubbles_;
};
