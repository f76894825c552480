#include "explore/guildhall/CGuildhallModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "explore/guildhall/GuildhallMediators.h"
#include "explore/guildhall/GuildhallProxies.h"

namespace {

using CGuildhallStartUpCommand =
    feature::StartUpCommand<GuildhallNote::ShowDoor, CGuildhallRequestProxy, CGuildhallResponseProxy,
                            CGuildhallDoorMediator, CGuildhallExchangeMediator, CGuildhallDonationMediator>;
using CGuildhallGetItemCountCommand = feature::RequestCommand<&CGuildhallRequestProxy::doGetItemCountReq>;
using CGuildhallItemExchangeCommand = feature::RequestCommand<&CGuildhallRequestProxy::doItemExchangeReq>;
using CGuildhallDonationCommand = feature::RequestCommand<&CGuildhallRequestProxy::doDonationReq>;

}  // namespace

const ModuleTable& CGuildhallModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Guildhall,
        .commands = {command<CGuildhallStartUpCommand>(ModuleId::Guildhall),
                     command<CGuildhallGetItemCountCommand>(GuildhallNote::CountMedals),
                     command<CGuildhallItemExchangeCommand>(GuildhallNote::Exchange),
                     command<CGuildhallDonationCommand>(GuildhallNote::Donate)},
        .pipes = {PipeCode::P_ITEM_EXCHANGE_RES},
    };
    return table;
}
