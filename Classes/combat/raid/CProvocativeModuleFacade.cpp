/*
 * Builds the table that ties the raid module's notifications to its commands. The module's own id
 * runs the start-up command, which is given the two proxies, the mediator and ShowDoor; the other
 * two commands lead from a screen's notification to a method of the request proxy.
 */
#include "combat/raid/CProvocativeModuleFacade.h"

#include "combat/raid/CProvocativeMediator.h"
#include "combat/raid/RaidProxies.h"
#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"

namespace {

using CProvocativeStartUpCommand = feature::StartUpCommand<RaidNote::ShowDoor, CProvocativeRequestProxy,
                                                           CProvocativeResponseProxy, CProvocativeMediator>;
using CProvocativeGetEnterpriseListCommand =
    feature::RequestCommand<&CProvocativeRequestProxy::doGetPrivateEnterpriseListReq>;
using CProvocativeRaidReqCommand = feature::RequestCommand<&CProvocativeRequestProxy::doRaidRequest>;

}  // namespace

// The table is built at the first call and shared afterwards, so the returned reference stays
// valid.
const ModuleTable& CProvocativeModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Provocative,
        .commands = {command<CProvocativeStartUpCommand>(ModuleId::Provocative),
                     command<CProvocativeGetEnterpriseListCommand>(RaidNote::GetCompanies),
                     command<CProvocativeRaidReqCommand>(RaidNote::Raid)},
        .pipes = {PipeCode::P_RAID_RES},
    };
    return table;
}
