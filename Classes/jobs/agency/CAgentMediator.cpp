#include "jobs/agency/CAgentMediator.h"

#include "Work.pb.h"
#include "jobs/agency/CAgentLayer.h"
#include "jobs/agency/CRecruitDetailLayer.h"
#include "jobs/agency/CWorkModuleFacade.h"

using feature::ViewSlot;

std::vector<int> CAgentMediator::listNotificationInterests() const {
    return {WorkNote::ShowAgency, WorkNote::ShowOffers, WorkNote::Enterprise,
            PipeCode::P_JOIN_ENTERPRISE_RES};
}

void CAgentMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto offers = screen<CRecruitDetailLayer>();
    switch (notification.getName()) {
        case WorkNote::ShowAgency:
            show<CAgentLayer>(ViewSlot::Main);
            break;
        case WorkNote::ShowOffers:
            if (const auto* jobs = notification.body<const std::vector<JobInfo>>())
                show<CRecruitDetailLayer>(ViewSlot::MainWithoutNavigator, *jobs);
            break;
        case WorkNote::Enterprise:
            if (const auto* enterprise = notification.body<const proto::GetEnterpriseInfoResponseData>();
                offers && enterprise)
                offers->showEnterpriseInfo(*enterprise);
            break;
        case PipeCode::P_JOIN_ENTERPRISE_RES:
            if (offers && feature::succeeded(notification)) offers->showJoinResult();
            break;
    }
}
