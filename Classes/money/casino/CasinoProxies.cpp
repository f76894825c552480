/*
 * Sends the casino's requests and receives the server's answers to reported results. Each of the
 * three games has a reward notification of its own, under which its answer is passed on to the
 * mediators.
 */
#include "money/casino/CasinoProxies.h"

#include "Casino.pb.h"
#include "core/feature/Requests.h"
#include "money/casino/CEscapeGameModuleFacade.h"

using feature::sendRequest;

void CEscapeGameRequestProxy::doConsumeCoinReq(const CoinGame& game) {
    // CoinGame has its own numbering: fishing is 1 here but 2 in GameResultInfo, so the two enums
    // can't stand in for each other.
    sendRequest<proto::GameStartRequestData>(
        [&](auto& request) { request.set_type(static_cast<int>(game)); });
}

void CEscapeGameRequestProxy::doCasinoAwardReq(const CasinoAward& award) {
    sendRequest<proto::CasinoAwardRequestData>([&](auto& request) {
        request.set_type(award.type);
        request.set_gold(award.gold);
        request.set_credit(award.credit);
        request.set_prizecode(award.prizeCode);
    });
}

void CEscapeGameRequestProxy::doGameResultReq(const GameResultInfo& info) {
    sendRequest<proto::GameResultRequestData>([&](auto& request) {
        request.set_gameid(info.game);
        request.set_result(info.result);
        // A game without details leaves tmp unset.
        if (!info.details.empty()) request.set_tmp(info.details);
    });
}

CEscapeGameResponseProxy::CEscapeGameResponseProxy() : ResponseProxy(NAME) {
    on(&CEscapeGameResponseProxy::onGameResultRes);
}

// Other places report games of their own, whose replies come by here too.
void CEscapeGameResponseProxy::onGameResultRes(const proto::GameResultResponseData& reply) {
    const int game = reply.gameid();
    // The bounds keep the sum below within the reward notes: fishing, game 2, becomes 1012,
    // FishingReward, but a 10 would become 1020, BullRaceResult, which has another kind of body.
    if (game < GameResultInfo::BullRace || game > GameResultInfo::Escape) return;
    // The reply is passed by address, so receivers should read it during the call and not keep the
    // pointer.
    sendNotification(CasinoNote::Reward + game, &reply);
}
