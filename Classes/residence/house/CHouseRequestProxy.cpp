#include "residence/house/CHouseRequestProxy.h"

#include "Houses.pb.h"
#include "core/feature/Requests.h"

void CHouseRequestProxy::GetAreaInfoRequest(const int& area) {
    feature::sendRequest<proto::GetAreaInfoRequestData>(
        [&](auto& request) { request.set_area(std::to_string(area)); });
}

void CHouseRequestProxy::SetHousesRequest(const HouseChoice& choice) {
    feature::sendRequest<proto::SetHousesRequestData>([&](auto& request) {
        request.set_housesid(std::to_string(choice.house));
        request.set_area(std::to_string(choice.area));
    });
}
