#include "shopping/cbd/CBDProxies.h"

#include "Consume.pb.h"
#include "core/feature/Requests.h"
#include "shopping/cbd/CCBDModuleFacade.h"

void CCBDRequestProxy::doGetPrivateEnterpriseListReq() {
    feature::sendRequest<proto::GetEnterpriseListRequestData>();
}

void CCBDRequestProxy::doConsumeReq(const ConsumeOrder& order) {
    feature::sendRequest<proto::ConsumePrivateEnterpriseRequestData>([&](auto& request) {
        request.set_enterpriseid(order.enterpriseId);
        request.set_price(std::to_string(order.price));
    });
}

CCBDResponseProxy::CCBDResponseProxy() : ResponseProxy(NAME) {
    relay<proto::GetEnterpriseListResponseData>(CBDNote::Enterprises);
    relay<proto::ConsumePrivateEnterpriseResponseData>(CBDNote::Consumed);
}
