/*
 * Holds the bodies of two requests and the proxy that sends them; the module's commands are bound
 * to these methods by pointer, so a parameter must match its notification's body.
 */
#pragma once

#include <string>

#include "core/mvc/Proxy.h"

struct RewardClaim {
    int type = 0;
    int id = 0;
    std::string code;
};

struct GiftCode {
    std::string code;
};

class CMainRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CMainRequestProxy";
    CMainRequestProxy() : Proxy(NAME) {}

    void doGetSocialTipMsgRequest();
    void doGetTipMsgRequestReq();
    void doGetGiftBagReq(const GiftCode& gift);
    void doGetRewardReq(const RewardClaim& claim);
};
