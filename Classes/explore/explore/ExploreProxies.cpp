#include "explore/explore/ExploreProxies.h"

#include "Armor.pb.h"
#include "Explore.pb.h"
#include "Item.pb.h"
#include "core/data/StringUtil.h"
#include "core/feature/Requests.h"
#include "core/feature/Views.h"
#include "core/model/DataUtil.h"
#include "core/model/FightResultData.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/Drilling.h"

using feature::sendRequest;

void CExploreRequestProxy::doExploreCityReq(const int& area) {
    sendRequest<proto::ExploreCityRequestData>([&](auto& request) { request.set_area(area); });
}

void CExploreRequestProxy::doGetItemListReq() {
    sendRequest<proto::GetItemListRequestData>([](auto& request) {
        request.set_slot(drilling::Weapons.slot);
        request.set_itemtype(drilling::Weapons.itemType);
        for (const int subtype : drilling::Weapons.subtypes) request.add_subtype(subtype);
    });
}

void CExploreRequestProxy::doEquipSpellAndCrystalReq(const std::string& weaponId) {
    sendRequest<proto::EquipSpellAndCrystalRequestData>(
        [&](auto& request) { request.set_equipid(weaponId); });
}

void CExploreRequestProxy::doItemPunchReq(const std::string& weaponId) {
    sendRequest<proto::ItemPunchRequestData>([&](auto& request) { request.set_itemid(weaponId); });
}

void CExploreRequestProxy::doExploreTaskReq(const std::string& enemy) {
    sendRequest<proto::ExploreTaskRequestData>([&](auto& request) { request.set_type(enemy); });
}

void CExploreRequestProxy::doAddExploreCountReq() {
    sendRequest<proto::AddExploreCountRequestData>();
}

void CExploreRequestProxy::doExploreReword(const EventClaim& claim) {
    sendRequest<proto::ExploreResultRequestData>([&](auto& request) {
        request.set_eventid(claim.eventId);
        request.set_area(claim.area);
    });
}

CExploreResponseProxy::CExploreResponseProxy() : ResponseProxy(NAME) {
    on(&CExploreResponseProxy::onExploreCityRes);
    on(&CExploreResponseProxy::onEquipSpellAndCrystalRes);
    relay<proto::ExploreResultResponseData>(ExploreNote::Reward);
    relay<proto::ExploreTaskResponseData>(ExploreNote::FightAccepted);
    on<proto::ExploreNinjaSMData>([this](const auto& push) { onFightResult(push.fightresult()); });
    on<proto::ExploreNinjaRobSMData>([this](const auto& push) { onFightResult(push.fightresult()); });
}

void CExploreResponseProxy::onExploreCityRes(const proto::ExploreCityResponseData& reply) {
    const ExploreEvent event = findEvent(StringUtil::getIntValue(reply.area()), reply.eventid());
    sendNotification(ExploreNote::ShowWalk, &event);
}

void CExploreResponseProxy::onEquipSpellAndCrystalRes(const proto::EquipSpellAndCrystalResponseData& reply) {
    sendNotification(ExploreNote::ShowDrilling, &reply.id());
}

void CExploreResponseProxy::onFightResult(const proto::FightResultSMData& result) {
    FightResultData fight;
    DataUtil::parseFightResultData(&fight, &result);
    sendNotification(ExploreNote::FightResult, &fight);
}
