#include "enterprise/company/CCompanyModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "enterprise/company/CCompanyEntranceMediator.h"
#include "enterprise/company/CCompanyRequestProxy.h"
#include "enterprise/company/CCompanyResponseProxy.h"

namespace {

using CCompanyStartUpCommand = feature::StartUpCommand<CompanyNote::ShowEntrance, CCompanyEntranceMediator,
                                                       CCompanyRequestProxy, CCompanyResponseProxy>;
using CCompanySetUpCommand = feature::RequestCommand<&CCompanyRequestProxy::doComanySetUpReq>;
using CCompanySelectAreaCommand = feature::RequestCommand<&CCompanyRequestProxy::doCompanySelectAreaReq>;
using CCompanyShutdownCommand = feature::RequestCommand<&CCompanyRequestProxy::doCloseCompanyRequest>;

}  // namespace

const ModuleTable& CCompanyModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Company,
        .commands =
            {
                command<CCompanyStartUpCommand>(ModuleId::Company),
                command<CCompanySetUpCommand>(CompanyNote::Found),
                command<CCompanySelectAreaCommand>(CompanyNote::GetArea),
                command<CCompanyShutdownCommand>(CompanyNote::Close),
            },
        .pipes = {PipeCode::P_CLOSE_COMPANY_RES},
    };
    return table;
}
