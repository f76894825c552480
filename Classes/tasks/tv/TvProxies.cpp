#include "tasks/tv/TvProxies.h"

#include "Assn.pb.h"
#include "Casino.pb.h"
#include "Idiom.pb.h"
#include "core/feature/Requests.h"
#include "tasks/tv/CTVStationModuleFacade.h"

using feature::sendRequest;

void CTVStationRequestProxy::doIdiomListReq() {
    sendRequest<proto::IdiomListRequestData>();
}

void CTVStationRequestProxy::doIdiomAnswerCueReq(const int& hint) {
    sendRequest<proto::IdiomAnswerCueRequestData>([&](auto& request) { request.set_cuecount(hint); });
}

void CTVStationRequestProxy::doIdiomAddCountReq() {
    sendRequest<proto::AddIdiomCountRequestData>();
}

void CTVStationRequestProxy::doGetIdiomAddCountReq() {
    sendRequest<proto::GetAddIdiomCountRequestData>();
}

void CTVStationRequestProxy::doUnlikeStartReq() {
    sendRequest<proto::JoinCompletelyDifferenceRequestData>();
}

void CTVStationRequestProxy::doUnlikeResultReq(const GameResultBody& result) {
    constexpr int Finished = 1;
    sendRequest<proto::GameResultRequestData>([&](auto& request) {
        request.set_gameid(static_cast<int>(result.game));
        request.set_result(Finished);
        if (!result.score.empty()) request.set_tmp(result.score);
    });
}

CTVStationResponseProxy::CTVStationResponseProxy() : ResponseProxy(NAME) {
    relay<proto::IdiomListResponseData>(TvNote::PuzzlesArrived);
    relay<proto::IdiomAnswerCueResponseData>(TvNote::HintGranted);
    on(&CTVStationResponseProxy::onIdiomAddCountRes);
    on(&CTVStationResponseProxy::onGameResultRes);
}

void CTVStationResponseProxy::onIdiomAddCountRes(const proto::GetAddIdiomCountResponseData& reply) {
    const int count = reply.count();
    sendNotification(TvNote::BoughtPlaysArrived, &count);
}

// Also answers the casino's games, and the quiz, which shows its result itself.
void CTVStationResponseProxy::onGameResultRes(const proto::GameResultResponseData& reply) {
    if (reply.gameid() == static_cast<int>(TvGame::SpotTheDifference) && reply.has_reward())
        sendNotification(TvNote::DifferenceResult, &reply.reward());
}
