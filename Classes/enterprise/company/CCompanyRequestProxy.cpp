#include "enterprise/company/CCompanyRequestProxy.h"

#include "Company.pb.h"
#include "Houses.pb.h"
#include "core/feature/Requests.h"
#include "enterprise/company/CCompanyModuleFacade.h"

void CCompanyRequestProxy::doCompanySelectAreaReq(const int& area) {
    feature::sendRequest<proto::GetAreaInfoRequestData>(
        [&](auto& request) { request.set_area(std::to_string(area)); });
}

void CCompanyRequestProxy::doComanySetUpReq(const FoundingOrder& order) {
    feature::sendRequest<proto::SetupCompanyRequestData>([&](auto& request) {
        request.set_area(order.area);
        request.set_type(order.type);
        request.set_name(order.name);
        request.set_price(order.price);
    });
}

void CCompanyRequestProxy::doCloseCompanyRequest() {
    feature::sendRequest<proto::CloseCompanyRequestData>();
}
