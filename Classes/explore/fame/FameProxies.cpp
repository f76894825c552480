#include "explore/fame/FameProxies.h"

#include "Common.pb.h"
#include "Hall.pb.h"
#include "core/feature/Requests.h"
#include "core/feature/Views.h"
#include "explore/fame/CFameModuleFacade.h"

using feature::sendRequest;

void CFameRequestProxy::doDonateReq(const int& diamonds) {
    sendRequest<proto::DonateRequestData>([&](auto& request) { request.set_diamond(diamonds); });
}

void CFameRequestProxy::doGetDonateRankReq(const int& mark) {
    sendRequest<proto::GetDonateRankRequestData>([&](auto& request) { request.set_commond(mark); });
}

void CFameRequestProxy::doGetHeroReq() {
    sendRequest<proto::GetHeroRequestData>();
}

void CFameRequestProxy::doReadCelebrityCMReq() {
    sendRequest<proto::ReadCelebrityCMData>([](auto& notice) { notice.set_celebrity("3588"); });
}

void CFameRequestProxy::doLookHeroReq() {
    sendRequest<proto::LookHeroRequestData>();
}

void CFameRequestProxy::doGetDonateLastWeekRankReq() {
    sendRequest<proto::GetDonateLastWeekRankRequestData>();
}

// The ranks of the donors are shown nowhere yet.
CFameResponseProxy::CFameResponseProxy() : ResponseProxy(NAME) {
    expects<proto::GetDonateRankResponseData>();
    expects<proto::GetDonateLastWeekRankResponseData>();
    on(&CFameResponseProxy::onGetHeroRes);
    on(&CFameResponseProxy::onDonateRes);
    on<proto::ErrorResponseData>([this](const auto&) { sendNotification(FameNote::Refused); });
    on<proto::ServerResponseData>([this](const auto& reply) {
        if (reply.code() != 0) sendNotification(FameNote::Refused);
    });
}

void CFameResponseProxy::onGetHeroRes(const proto::GetHeroResponseData& reply) {
    sendNotification(FameNote::ShowHall, &reply);
    feature::reportTask(TaskEvent::VisitedTheHeroes);
}

void CFameResponseProxy::onDonateRes(const proto::DonateResponseData&) {
    feature::reportTask(TaskEvent::Donated);
}
