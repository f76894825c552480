#include "shopping/mall/CMallRequestProxy.h"

#include "Company.pb.h"
#include "Consume.pb.h"
#include "Houses.pb.h"
#include "Item.pb.h"
#include "core/feature/Requests.h"

using feature::sendRequest;

void CMallRequestProxy::doGetThirdPartyStoreListRequest() {
    sendRequest<proto::GetThirdPartyStoreListRequestData>();
}

void CMallRequestProxy::doGetThirdPartyStoreInfoRequest(const std::string& storeId) {
    sendRequest<proto::GetThirdPartyStoreInfoRequestData>([&](auto& request) { request.set_id(storeId); });
}

void CMallRequestProxy::doBuyItemRequest(const int& itemId) {
    sendRequest<proto::BuyItemRequestData>([&](auto& request) { request.set_itemid(itemId); });
}

void CMallRequestProxy::doSalesBuyRequest(const SaleBid& bid) {
    sendRequest<proto::SalesBuyRequestData>([&](auto& request) {
        request.set_itemid(bid.itemId);
        request.set_price(bid.price);
    });
}

void CMallRequestProxy::doSalesInfoRequest() {
    sendRequest<proto::SalesInfoRequestData>();
}

void CMallRequestProxy::doConsumeAttrReq(const std::string& enterpriseId) {
    sendRequest<proto::ConsumeSysEnterpriseRequestData>(
        [&](auto& request) { request.set_enterpriseid(enterpriseId); });
}

void CMallRequestProxy::doGetConsumeCountReq() {
    sendRequest<proto::GetAddConsumeCountRequestData>();
}

void CMallRequestProxy::doEnterpriseInfoReq() {
    sendRequest<proto::EnterpriseInfoRequestData>(
        [](auto& request) { request.set_enterpriseid(DataSource::getInstance().getPlayer()->enterprise); });
}

void CMallRequestProxy::doGetFurnitureAndBagInfoReq() {
    sendRequest<proto::GetFurnitureAndBagInfoRequestData>(feature::Channel::Background);
}
