#pragma once

#include <string>
#include <vector>

#include "core/mvc/Proxy.h"

struct MailFlag {
    std::string mailId;
    int read = 0;
};

struct ChannelLine {
    std::string text;
    std::string channel;  // its number
};

class CMailRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CMailRequestProxy";
    CMailRequestProxy() : Proxy(NAME) {}

    void doGetMailListReq();
    void doSetMailReadReq(const MailFlag& flag);
    void doDelMailReq(const std::vector<std::string>& mailIds);
    void doGetMailItemReq(const std::vector<std::string>& mailIds);
    void doSendMsgCMReq(const ChannelLine& line);
    void doGetPlayerInfoReq(const std::string& playerId);
    void doAddFriendReq(const std::string& playerId);
    void doGetADConsumeInfoReq(const std::string& enterpriseId);
};
