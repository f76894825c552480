#include "jobs/agency/CWorkModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "jobs/agency/CAgentMediator.h"
#include "jobs/agency/CWorkRequestProxy.h"
#include "jobs/agency/CWorkResponseProxy.h"

namespace {

using CWorkStartUpCommand =
    feature::StartUpCommand<WorkNote::ShowAgency, CAgentMediator, CWorkRequestProxy, CWorkResponseProxy>;
using CCityWorkRecruitCommand = feature::RequestCommand<&CWorkRequestProxy::doGetCityRecruitInfo>;
using CWorkRecruitCommand = feature::RequestCommand<&CWorkRequestProxy::doGetMinRecruitInfo>;
using CGetEnterpriseInfoCommand = feature::RequestCommand<&CWorkRequestProxy::doGetEnterpriseInfo>;
using CJoinEnterpriseCommand = feature::RequestCommand<&CWorkRequestProxy::doJoinEnetrprise>;

}  // namespace

const ModuleTable& CWorkModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Work,
        .commands =
            {
                command<CWorkStartUpCommand>(ModuleId::Work),
                command<CCityWorkRecruitCommand>(WorkNote::GetCityOffers),
                command<CWorkRecruitCommand>(WorkNote::GetPrivateOffers),
                command<CGetEnterpriseInfoCommand>(WorkNote::GetEnterprise),
                command<CJoinEnterpriseCommand>(WorkNote::Join),
            },
        .pipes = {PipeCode::P_JOIN_ENTERPRISE_RES},
    };
    return table;
}
