#include "jobs/agency/CWorkResponseProxy.h"

#include "Work.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "jobs/agency/CWorkModuleFacade.h"
#include "jobs/agency/JobOffers.h"

CWorkResponseProxy::CWorkResponseProxy() : ResponseProxy(NAME) {
    on(&CWorkResponseProxy::onOffers<proto::CityWorkRecruitResponseData>);
    on(&CWorkResponseProxy::onOffers<proto::WorkRecruitResponseData>);
    relay<proto::GetEnterpriseInfoResponseData>(WorkNote::Enterprise);
}

template <class Reply>
void CWorkResponseProxy::onOffers(const Reply& reply) {
    const std::vector<JobInfo> offers =
        jobOffers(reply, ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON));
    sendNotification(WorkNote::ShowOffers, &offers);
}
