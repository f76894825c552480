/*
 * Turns the module's two requests into protobuf messages for the server and passes the prize reply
 * on within the module as a plain item id.
 */
#include "money/casino/exchange/ExchangeProxies.h"

#include "Casino.pb.h"
#include "core/feature/Requests.h"
#include "money/casino/exchange/CRechargeModuleFacade.h"

void CRechargeRequestProxy::doChargeCoinReq(const CoinPurchase& purchase) {
    feature::sendRequest<proto::SupplementCoinRequestData>([&](auto& request) {
        request.set_type(purchase.currency);
        request.set_coin(purchase.coins);
    });
}

void CRechargeRequestProxy::doPrizeExchangeReq(const int& prize) {
    feature::sendRequest<proto::PrizeExchangeRequestData>([&](auto& request) { request.set_type(prize); });
}

CRechargeResponseProxy::CRechargeResponseProxy() : ResponseProxy(NAME) {
    on(&CRechargeResponseProxy::onPrizeExchangeRes);
}

void CRechargeResponseProxy::onPrizeExchangeRes(const proto::PrizeExchangeResponseData& reply) {
    // Protobuf getters return a default item when the field is unset, so the chain needs no null
    // check.
    const int itemId = reply.item().itemid();
    // The body points to a local: a receiver that needs the id later has to copy it.
    sendNotification(ExchangeNote::PrizeReceived, &itemId);
}
