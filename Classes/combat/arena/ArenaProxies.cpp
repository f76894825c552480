#include "combat/arena/ArenaProxies.h"

#include "Abattoir.pb.h"
#include "combat/arena/ArenaRecords.h"
#include "combat/arena/CArenaModuleFacade.h"
#include "core/feature/Requests.h"
#include "core/model/DataUtil.h"
#include "core/model/FightResultData.h"

using feature::sendRequest;

void CArenaRequestProxy::doAddChallengeTimesCountReq() {
    sendRequest<proto::GetRankingBattleAddCountRequestData>();
}

void CArenaRequestProxy::doAddChallengeTimesReq() {
    sendRequest<proto::RankingBattleAddCountRequestData>();
}

void CArenaRequestProxy::doGetPlayerRankingInfoReq() {
    sendRequest<proto::GetPlayerRankingBattleInfoRequestData>();
}

void CArenaRequestProxy::doClearCDTimeReq(const int& diamonds) {
    sendRequest<proto::ClearCDTimeRequestData>([&](auto& request) { request.set_diamond(diamonds); });
}

void CArenaRequestProxy::doGetChampionshipInfoReq() {
    sendRequest<proto::GetContendBattleInfoRequestData>();
}

void CArenaRequestProxy::doGetChampionshipVSInfoReq() {
    sendRequest<proto::ContendBattleVSInfoRequestData>();
}

void CArenaRequestProxy::doChallengeOKReq(const std::string& enemyId) {
    sendRequest<proto::ChallengeOKRequestData>([&](auto& request) { request.set_enemyid(enemyId); });
}

void CArenaRequestProxy::doGetChallengeFightRecordReq() {
    sendRequest<proto::GetChallengeFightRecordRequestData>(feature::Channel::Background);
}

void CArenaRequestProxy::doReceiveRewardReq() {
    sendRequest<proto::ReceiveRewardRequestData>();
}

namespace {

template <class Players>
std::vector<RankInfo> rankInfos(const Players& players) {
    std::vector<RankInfo> infos;
    for (const proto::AbattoirBattlePlayerList& player : players)
        infos.push_back({.playerid = player.playerid(),
                         .area = player.area(),
                         .name = player.name(),
                         .rank = player.rank(),
                         .armorLevel = player.armorlevel(),
                         .attackPower = player.attackpower(),
                         .moralePower = player.moralepower(),
                         .defendPower = player.defendpower(),
                         .win = player.win(),
                         .lose = player.lose(),
                         .tie = player.tie(),
                         .magnetic = player.magnetic(),
                         .strength = player.strength(),
                         .electric = player.electric(),
                         .avatar = player.avatar()});
    return infos;
}

}  // namespace

CArenaResponseProxy::CArenaResponseProxy() : ResponseProxy(NAME) {
    relay<proto::GetRankingBattleAddCountResponseData>(ArenaNote::OfferChallenges);
    on(&CArenaResponseProxy::onGetPlayerRankingInfoRes);
    on(&CArenaResponseProxy::onGetChampionInfoRes);
    on(&CArenaResponseProxy::onGetChampionshipVSInfoRes);
    on(&CArenaResponseProxy::challengeMsgSMRes);
    relay<proto::GetChallengeFightRecordResponseData>(ArenaNote::ShowFightRecords);
}

void CArenaResponseProxy::onGetPlayerRankingInfoRes(
    const proto::GetPlayerRankingBattleInfoResponseData& reply) {
    const RankingBattleInfo info{reply.cdtime(), reply.rank(), rankInfos(reply.playerlist())};
    sendNotification(ArenaNote::ShowLadder, &info);
}

void CArenaResponseProxy::onGetChampionInfoRes(const proto::GetContendBattleInfoResponseData& reply) {
    const ChampionshipLists lists{rankInfos(reply.oldplayerlist()), rankInfos(reply.newplayerlist())};
    sendNotification(ArenaNote::ShowChampions, &lists);
}

void CArenaResponseProxy::onGetChampionshipVSInfoRes(const proto::ContendBattleVSInfoResponseData& reply) {
    ChampionshipVSInfo info{.time = reply.time(), .playerList = rankInfos(reply.playerlist())};
    for (const proto::VsList& pairing : reply.vslist())
        info.vsList.push_back({pairing.win(), pairing.lose()});
    sendNotification(ArenaNote::ShowPairings, &info);
}

void CArenaResponseProxy::challengeMsgSMRes(const proto::ChallengeMsgSMData& push) {
    FightResultData fight;
    DataUtil::parseFightResultData(&fight, &push.result());
    sendNotification(ArenaNote::ChallengeResult, &fight);
}
