#include "shopping/club/ClubProxies.h"

#include "Club.pb.h"
#include "Item.pb.h"
#include "core/feature/Requests.h"
#include "shopping/club/CClubModuleFacade.h"

using feature::sendRequest;

void CClubRequestProxy::doGetBusinessAttrReq() {
    sendRequest<proto::WinePartyRequestData>();
}

void CClubRequestProxy::doJoinCompanyPlanReq(const int& type) {
    sendRequest<proto::CompanyPlanRequestData>([&](auto& request) { request.set_type(type); });
}

void CClubRequestProxy::doBuyItemRequest(const int& itemId) {
    sendRequest<proto::BuyItemRequestData>([&](auto& request) { request.set_itemid(itemId); });
}

CClubResponseProxy::CClubResponseProxy() : ResponseProxy(NAME) {
    relay<proto::WinePartyResponseData>(ClubNote::PartyJoined);
}
