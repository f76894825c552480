#include "jobs/agency/CAgentMediator.h"

#include "Work.pb.h"
#include "jobs/agency/CAgentLayer.h"
#include "jobs/agency/CRecruitDetailLayer.h"
#include "jobs/agency/CWorkModuleFacade.h"

CAgentMediator::CAgentMediator() : ScreenMediator(NAME) {
    opens<CAgentLayer>(WorkNote::ShowAgency, feature::ViewSlot::Main);
    opens<CRecruitDetailLayer, std::vector<JobInfo>>(WorkNote::ShowOffers);
    tells(WorkNote::Enterprise, &CRecruitDetailLayer::showEnterpriseInfo);
    confirms(PipeCode::P_JOIN_ENTERPRISE_RES, &CRecruitDetailLayer::showJoinResult);
}
