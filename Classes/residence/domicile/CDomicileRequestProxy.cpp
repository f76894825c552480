#include "residence/domicile/CDomicileRequestProxy.h"

#include "Casino.pb.h"
#include "Houses.pb.h"
#include "Item.pb.h"
#include "core/feature/Requests.h"
#include "core/mvc/Facade.h"
#include "residence/domicile/CDomicileResponseProxy.h"

void CDomicileRequestProxy::doGetHouseListReq() {
    feature::sendRequest<proto::GetFurnitureListRequestData>();
    if (const auto replies = getFacade().proxy<CDomicileResponseProxy>()) replies->awaitFurniture();
}

void CDomicileRequestProxy::doGetFurnitureAndBagInfoReq() {
    feature::sendRequest<proto::GetFurnitureAndBagInfoRequestData>();
    if (const auto replies = getFacade().proxy<CDomicileResponseProxy>()) replies->awaitCounts();
}

void CDomicileRequestProxy::SendToBagRequest(const std::string& id) {
    feature::sendRequest<proto::SendToBagRequestData>([&](auto& request) { request.set_itemid(id); });
}

void CDomicileRequestProxy::doUseItemReq(const std::string& id) {
    feature::sendRequest<proto::UseItemRequestData>([&](auto& request) { request.set_itemid(id); });
}

void CDomicileRequestProxy::doSellItemReq(const std::string& id) {
    feature::sendRequest<proto::SellItemRequestData>([&](auto& request) {
        request.set_id(id);
        request.set_count(1);
    });
}

void CDomicileRequestProxy::doCompoundReq(const Synthesis& synthesis) {
    constexpr std::size_t FewestItems = 3;
    if (synthesis.ids.size() < FewestItems) return;
    feature::sendRequest<proto::CompositeRequestData>([&](auto& request) {
        request.set_type(synthesis.type);
        request.set_itemid(synthesis.itemId);
        for (const std::string& id : synthesis.ids) request.add_ids(id);
    });
}

void CDomicileRequestProxy::doSaveMoneyReq(const int& gold) {
    constexpr int SpouseWage = 3;
    feature::sendRequest<proto::CasinoAwardRequestData>([&](auto& request) {
        request.set_type(SpouseWage);
        request.set_gold(gold);
        request.set_credit(0);
        request.set_prizecode(0);
    });
}
