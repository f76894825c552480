#include "tasks/tv/CTVStationModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "tasks/tv/TvMediators.h"
#include "tasks/tv/TvProxies.h"

namespace {

using feature::RequestCommand;

using CTVStationStartUpCommand =
    feature::StartUpCommand<TvNote::ShowDoor, CTVStationRequestProxy, CTVStationResponseProxy,
                            CTVStationDoorMediator, CTVStationIdiomsMediator, CTVStationUnlikeMediator>;
using CTVStationIdiomListReqCommand = RequestCommand<&CTVStationRequestProxy::doIdiomListReq>;
using CTVIdiomAnswerCueReqCommand = RequestCommand<&CTVStationRequestProxy::doIdiomAnswerCueReq>;
using CTVIdiomAddCountCommand = RequestCommand<&CTVStationRequestProxy::doIdiomAddCountReq>;
using CTVGetIdiomAddCountCommand = RequestCommand<&CTVStationRequestProxy::doGetIdiomAddCountReq>;
using CTVStationUnlikeStartCommand = RequestCommand<&CTVStationRequestProxy::doUnlikeStartReq>;
using CTVStationUnlikeResultCommand = RequestCommand<&CTVStationRequestProxy::doUnlikeResultReq>;

}  // namespace

const ModuleTable& CTVStationModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::TVStation,
        .commands = {command<CTVStationStartUpCommand>(ModuleId::TVStation),
                     command<CTVStationIdiomListReqCommand>(TvNote::GetPuzzles),
                     command<CTVIdiomAnswerCueReqCommand>(TvNote::GetHint),
                     command<CTVIdiomAddCountCommand>(TvNote::BuyPlay),
                     command<CTVGetIdiomAddCountCommand>(TvNote::GetBoughtPlays),
                     command<CTVStationUnlikeStartCommand>(TvNote::StartDifferenceGame),
                     command<CTVStationUnlikeResultCommand>(TvNote::ReportResult)},
        .pipes = {PipeCode::P_JOIN_COMPLETELY_DIFFERENCE_RES, PipeCode::P_ADD_IDIOM_COUNT_RES},
    };
    return table;
}
