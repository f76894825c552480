/*
 * Takes in the server's chat replies and pushes and passes them on as ChatNote notifications,
 * storing incoming lines in the player's record first.
 */
#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetFriendListResponseData;
class SendChatSMData;
}  // namespace proto

class CChatResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CChatResponseProxy";
    CChatResponseProxy();

  private:
    void onGetFriendListRes(const proto::GetFriendListResponseData& reply);
    void onSendChatSMRes(const proto::SendChatSMData& push);
};
