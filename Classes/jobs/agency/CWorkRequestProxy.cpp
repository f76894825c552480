#include "jobs/agency/CWorkRequestProxy.h"

#include "Work.pb.h"
#include "core/feature/Requests.h"

void CWorkRequestProxy::doGetCityRecruitInfo() {
    feature::sendRequest<proto::CityWorkRecruitRequestData>();
}

void CWorkRequestProxy::doGetMinRecruitInfo() {
    feature::sendRequest<proto::WorkRecruitRequestData>();
}

void CWorkRequestProxy::doGetEnterpriseInfo(const std::string& enterpriseId) {
    feature::sendRequest<proto::GetEnterpriseInfoRequestData>(
        [&](auto& request) { request.set_enterpriseid(enterpriseId); });
}

void CWorkRequestProxy::doJoinEnetrprise(const std::string& enterpriseId) {
    feature::sendRequest<proto::JoinEnterpriseRequestData>(
        [&](auto& request) { request.set_enterpriseid(enterpriseId); });
}
