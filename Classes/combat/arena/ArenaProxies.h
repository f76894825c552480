#pragma once

#include <string>

#include "core/feature/ResponseProxy.h"

namespace proto {
class ChallengeMsgSMData;
class ContendBattleVSInfoResponseData;
class GetContendBattleInfoResponseData;
class GetPlayerRankingBattleInfoResponseData;
}  // namespace proto

class CArenaRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CArenaRequestProxy";
    CArenaRequestProxy() : Proxy(NAME) {}

    void doAddChallengeTimesCountReq();
    void doAddChallengeTimesReq();
    void doGetPlayerRankingInfoReq();
    void doClearCDTimeReq(const int& diamonds);
    void doGetChampionshipInfoReq();
    void doGetChampionshipVSInfoReq();
    void doChallengeOKReq(const std::string& enemyId);
    void doGetChallengeFightRecordReq();
    void doReceiveRewardReq();
};

class CArenaResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CArenaResponseProxy";
    CArenaResponseProxy();

  private:
    void onGetPlayerRankingInfoRes(const proto::GetPlayerRankingBattleInfoResponseData& reply);
    void onGetChampionInfoRes(const proto::GetContendBattleInfoResponseData& reply);
    void onGetChampionshipVSInfoRes(const proto::ContendBattleVSInfoResponseData& reply);
    void challengeMsgSMRes(const proto::ChallengeMsgSMData& push);
};
