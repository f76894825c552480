#pragma once

#include <string>

#include "core/feature/ResponseProxy.h"

struct ConsignmentInfo;
struct ItemListQuery;

namespace proto {
class FightResultSMData;
class GetAssInfoResponseData;
class GetConsignmentResponseData;
class GetPlayerConsignmentResponseData;
}  // namespace proto

class CLeagueRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CLeagueRequestProxy";
    CLeagueRequestProxy() : Proxy(NAME) {}

    void doGetAssnInfoReq();
    void doJoinAssnRequestReq(const std::string& leagueId);
    void doChangeLeagueReq(const std::string& leagueId);

    void doGetALLConsignmentReq();
    void doGetConsignmentReq();
    void doBuyConsignmentReq(const ConsignmentInfo& offer);
    void doSetConsignmentReq(const ConsignmentInfo& offer);
    void doCancelConsignmentReq(const ConsignmentInfo& offer);
    void doGetItemListRequest(const ItemListQuery& query);

    void doGetMyAssnVsInfoReq();
    void doGetAssnVsInfoReq();
    void doEnterBattleReq();
    void doExitBattleReq();
};

class CLeagueResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CLeagueResponseProxy";
    CLeagueResponseProxy();

  private:
    void onGetAssInfoRes(const proto::GetAssInfoResponseData& reply);
    void onGetConsignmentRes(const proto::GetConsignmentResponseData& reply);
    void onGetPlayerConsignmentRes(const proto::GetPlayerConsignmentResponseData& reply);
    void OnFightResultSM(const proto::FightResultSMData& push);
};
