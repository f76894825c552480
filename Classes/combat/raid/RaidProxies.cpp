/*
 * Turns the raid module's notifications into server requests and the server's messages back into
 * notifications. The request proxy copies one value into a protobuf message, while the response
 * proxy registers its handlers in the constructor and converts replies into the plain structs of
 * RaidRules.h.
 */
#include "combat/raid/RaidProxies.h"

#include "Armor.pb.h"
#include "Assn.pb.h"
#include "Company.pb.h"
#include "combat/raid/CProvocativeModuleFacade.h"
#include "combat/raid/RaidRules.h"
#include "core/data/StringUtil.h"
#include "core/feature/Requests.h"
#include "core/model/DataUtil.h"

void CProvocativeRequestProxy::doGetPrivateEnterpriseListReq(const int& area) {
    feature::sendRequest<proto::GetBrigandageEnterpriseListByAreaRequestData>(
        [&](auto& request) { request.set_area(area); });
}

void CProvocativeRequestProxy::doRaidRequest(const std::string& enterpriseId) {
    feature::sendRequest<proto::RaidRequestData>(
        [&](auto& request) { request.set_enterpriseid(enterpriseId); });
}

CProvocativeResponseProxy::CProvocativeResponseProxy() : ResponseProxy(NAME) {
    on(&CProvocativeResponseProxy::onGetPrivateEnterpriseListRes);
    // Needs no handler, because RaidBegun tells only that the raid has started.
    relay<proto::BrigandageSMData>(RaidNote::RaidBegun);
    on(&CProvocativeResponseProxy::onBrigandageResultSMRes);
}

void CProvocativeResponseProxy::onGetPrivateEnterpriseListRes(
    const proto::GetBrigandageEnterpriseListByAreaResponseData& reply) {
    std::vector<RaidTarget> targets;
    // The trade arrives as text and becomes a number here, because offeredTargets compares it with
    // an int.
    for (const auto& company : reply.enterprise())
        targets.push_back({company.id(), company.name(), company.yesterday(), company.day(),
                           StringUtil::getIntValue(company.skilltype())});
    // The body points to a local vector, so a receiver must copy what it keeps.
    sendNotification(RaidNote::ShowCompanies, &targets);
}

void CProvocativeResponseProxy::onBrigandageResultSMRes(const proto::RaidResultSMData& push) {
    RaidResult result{.caughtByPolice = push.police() == 1};
    DataUtil::parseFightResultData(&result.fight, &push.fightresult());
    sendNotification(RaidNote::RaidResult, &result);
}
