#include "explore/guildhall/GuildhallProxies.h"

#include "Government.pb.h"
#include "core/feature/Requests.h"
#include "explore/guildhall/CGuildhallModuleFacade.h"

using feature::sendRequest;

void CGuildhallRequestProxy::doGetItemCountReq(const int& itemId) {
    sendRequest<proto::GetItemCountRequestData>([&](auto& request) { request.set_itemid(itemId); });
}

void CGuildhallRequestProxy::doItemExchangeReq(const MedalExchange& exchange) {
    sendRequest<proto::ItemExchangeRequestData>([&](auto& request) {
        request.set_itemid(exchange.itemId);
        request.set_type(exchange.type);
    });
}

void CGuildhallRequestProxy::doDonationReq(const std::string& option) {
    sendRequest<proto::CharityDonateRequestData>([&](auto& request) { request.set_id(option); });
}

CGuildhallResponseProxy::CGuildhallResponseProxy() : ResponseProxy(NAME) {
    on(&CGuildhallResponseProxy::onGetItemCountRes);
    relay<proto::CharityDonateResponseData>(GuildhallNote::DonationResult);
}

void CGuildhallResponseProxy::onGetItemCountRes(const proto::GetItemCountResponseData& reply) {
    const int count = reply.count();
    sendNotification(GuildhallNote::MedalCount, &count);
}
