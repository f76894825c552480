/*
 * Ties the notifications of the patrols' module to the methods that send its requests. Each
 * RequestCommand alias fixes one method of CDuplicateRequestProxy at compile time, and the table
 * pairs it with the notification that sets it off, so a screen that sends BuyPatrol ends in
 * doAddConvoyCountReq without touching the proxy. The start-up command is bound to the module's
 * own id instead, and carries ShowDoor, both proxies and the mediator as template arguments.
 */
#include "combat/duplicate/DuplicateModuleFacde.h"

#include "combat/duplicate/CDuplicateDoorMediator.h"
#include "combat/duplicate/DuplicateProxies.h"
#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"

namespace {

using feature::RequestCommand;

using CDuplicateStartUpCommand = feature::StartUpCommand<DuplicateNote::ShowDoor, CDuplicateRequestProxy,
                                                         CDuplicateResponseProxy, CDuplicateDoorMediator>;
using CDuplicateAddConvoyCountCommand = RequestCommand<&CDuplicateRequestProxy::doAddConvoyCountReq>;
using CDuplicateGetAddConvoyCountCommand = RequestCommand<&CDuplicateRequestProxy::doGetAddConvoyCountReq>;
using CDuplicateGetAddAvengeConvoyCountCommand =
    RequestCommand<&CDuplicateRequestProxy::doGetAddAvengeConvoyCountReq>;
using CDuplicateAddAvengeConvoyCountCommand =
    RequestCommand<&CDuplicateRequestProxy::doAddAvengeConvoyCountReq>;
using CDuplicateGetConvoyProcessCommand = RequestCommand<&CDuplicateRequestProxy::doGetConvoyProcessReq>;
using CDuplicateGetFriendListCommand = RequestCommand<&CDuplicateRequestProxy::doGetFriendListReq>;
using CDuplicatePatrolRequestCommand = RequestCommand<&CDuplicateRequestProxy::doGetPatrolReq>;
using CDuplicateInviteFriendToFightReqCommand =
    RequestCommand<&CDuplicateRequestProxy::doInviteFriendToFightReq>;
using CDuplicatePatrolAvengeReqCommand = RequestCommand<&CDuplicateRequestProxy::doPatrolAvengeReq>;
using CDuplicateInviteFriendListCommand = RequestCommand<&CDuplicateRequestProxy::doInviteFriendListReq>;

}  // namespace

// A further request needs a method of the request proxy, an alias above and a row here under its
// own notification. The aliases keep the protocol's wording and the notifications the screens', so
// pair them by the method: AddAvengeConvoyCount belongs to BuyRescue, and GetConvoyProcess to
// GetEscortProgress.
const ModuleTable& DuplicateModuleFacde::table() {
    // Built on the first call and kept until the program ends, so the returned reference stays
    // valid for whoever holds it.
    static const ModuleTable table{
        .id = ModuleId::Duplicate,
        .commands =
            {
                command<CDuplicateStartUpCommand>(ModuleId::Duplicate),
                command<CDuplicateAddConvoyCountCommand>(DuplicateNote::BuyPatrol),
                command<CDuplicateGetAddConvoyCountCommand>(DuplicateNote::GetBoughtPatrols),
                command<CDuplicateGetAddAvengeConvoyCountCommand>(DuplicateNote::GetBoughtRescues),
                command<CDuplicateAddAvengeConvoyCountCommand>(DuplicateNote::BuyRescue),
                command<CDuplicateGetConvoyProcessCommand>(DuplicateNote::GetEscortProgress),
                command<CDuplicateGetFriendListCommand>(DuplicateNote::GetFriends),
                command<CDuplicatePatrolRequestCommand>(DuplicateNote::FightPatrol),
                command<CDuplicateInviteFriendToFightReqCommand>(DuplicateNote::InviteToFight),
                command<CDuplicatePatrolAvengeReqCommand>(DuplicateNote::FightRescue),
                command<CDuplicateInviteFriendListCommand>(DuplicateNote::GetInvited),
            },
        .pipes = {PipeCode::P_ADD_AVENGE_CONVOY_COUNT_RES, PipeCode::P_ADD_CONVOY_COUNT_RES},
    };
    return table;
}
