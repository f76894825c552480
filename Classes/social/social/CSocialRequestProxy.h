#pragma once

#include <string>

#include "core/mvc/Proxy.h"
#include "social/social/CSocialModuleFacade.h"

class CSocialRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CSocialRequestProxy";
    CSocialRequestProxy() : Proxy(NAME) {}

    void doGetNpcReq();
    void doGetAddSocialCountReq();
    void doAddSocialTimesReq();
    void doGetGiftListReq();
    void doSendGiftReq(const NpcItem& gift);
    void doCarExchangeReq(const NpcItem& card);
    void doUseJinluanReq(const CardUse& use);
    void doRolledSheetsReq(const std::string& npcId);
    void doIntercourseReq(const Outing& outing);
    void doNoSocialIntercourseReq(const std::string& npcId);
};
