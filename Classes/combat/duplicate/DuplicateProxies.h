/*
 * Declares the two ends of the patrols' talk with the server: one proxy whose methods send the
 * requests, and one that hears the answers and passes them on as notifications. The requests
 * return nothing, so a caller has to wait for the notification.
 */
#pragma once

#include <string>

#include "core/feature/ResponseProxy.h"

struct RescueRequest;

namespace proto {
// References need no more than these declarations, which keeps the generated protocol headers out
// of the files that include this one.
class ConvoyAvengePartolResultSMData;
class FightResultSMData;
class GetFriendListResponseData;
}  // namespace proto

class CDuplicateRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CDuplicateRequestProxy";
    CDuplicateRequestProxy() : Proxy(NAME) {}

    void doAddConvoyCountReq();
    void doGetAddConvoyCountReq();
    void doGetAddAvengeConvoyCountReq();
    void doAddAvengeConvoyCountReq();
    void doGetConvoyProcessReq();
    void doGetFriendListReq();
    void doGetPatrolReq();
    void doInviteFriendToFightReq(const std::string& friendId);
    void doPatrolAvengeReq(const RescueRequest& rescue);
    void doInviteFriendListReq();
};

class CDuplicateResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CDuplicateResponseProxy";
    CDuplicateResponseProxy();

  private:
    // Defined in the source file, so it can be used only there.
    template <class Reply>
    void relayCount(int notification);
    void onGetFriendListRes(const proto::GetFriendListResponseData& reply);
    void onConvoyFightResultSM(const proto::FightResultSMData& push);
    void onConvoyAvengePartolResultSM(const proto::ConvoyAvengePartolResultSMData& push);
};
