/*
 * Declares the requests that the chat module can make, with the types that carry their arguments.
 * A screen fills such a value and sends it as the body of a notification; the command bound to it
 * passes the body to the method here.
 */
#pragma once

#include <string>
#include <vector>

#include "core/model/CPlayer.h"
#include "core/mvc/Proxy.h"

/* A single decision that holds for all the ids; accepting some and refusing others takes two
   answers. */
struct ApplicationAnswer {
    bool accepted = false;
    std::vector<std::string> playerIds;
};

struct Lesson {
    std::string friendId;
    /* From 1 to 6, as in skillValue(); the default 0 is no skill. */
    int skillType = 0;
};

class CChatRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CChatRequestProxy";
    CChatRequestProxy() : Proxy(NAME) {}

    void doGetFriendListReq();
    void doDelFriendInfoReq(const std::string& friendId);
    void doGetApplyListReq();
    void doAcceptOrRefuseApplyReq(const ApplicationAnswer& answer);
    void doAskLearnSkillReq(const Lesson& lesson);
    void doSendChatMessageReq(const ChatLine& line);
    void doInvitePlayerCMReq(const std::vector<std::string>& emails);
    void doGetPlayerInfoReq(const std::string& playerId);
    void doGetMsgReq(const std::string& friendId);
};
