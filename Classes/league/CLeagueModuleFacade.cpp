#include "league/CLeagueModuleFacade.h"

#include "core/feature/Questions.h"
#include "core/feature/RequestCommand.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/StartUpCommand.h"
#include "league/LeagueMediators.h"
#include "league/LeagueProxies.h"
#include "league/LeagueRecords.h"
#include "league/fight/FightEvening.h"

namespace {

using feature::RequestCommand;

using CLeagueStartUpCommand =
    feature::StartUpCommand<LeagueNote::GetLeagues, CLeagueSelectJoinMediator, CLeagueDoorMediator,
                            CLeagueConsignmentMarketMediator, CLeagueEnterLeagueMediator,
                            CLeagueWarehouseMediator, CLeagueSocietiesFightingMediator, CLeagueRequestProxy,
                            CLeagueResponseProxy>;
using CLeagueJoinAssnCommand = RequestCommand<&CLeagueRequestProxy::doJoinAssnRequestReq>;
using CLeagueChangeLeagueCommand = RequestCommand<&CLeagueRequestProxy::doChangeLeagueReq>;
using CLeagueGetConsignmentCommand = RequestCommand<&CLeagueRequestProxy::doGetConsignmentReq>;
using CLeagueCancelConsignmentCommand = RequestCommand<&CLeagueRequestProxy::doCancelConsignmentReq>;
using CLeagueGetConsignmentReqCommand = RequestCommand<&CLeagueRequestProxy::doGetALLConsignmentReq>;
using CLeagueGetItemListRequestCommand = RequestCommand<&CLeagueRequestProxy::doGetItemListRequest>;
using CLeagueSetConsignmentReqCommand = RequestCommand<&CLeagueRequestProxy::doSetConsignmentReq>;
using CleagueBuyConsignmentReqCommand = RequestCommand<&CLeagueRequestProxy::doBuyConsignmentReq>;
using CLeagueEnterGuideCommand = RequestCommand<&CLeagueRequestProxy::doGetAssnInfoReq>;
using CLeagueEnterBattleReqCommand = RequestCommand<&CLeagueRequestProxy::doEnterBattleReq>;
using CLeagueExitBattleReqCommand = RequestCommand<&CLeagueRequestProxy::doExitBattleReq>;

// Also runs when the player has left the battlefield.
class CleagueGetNowTimeCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        const auto proxy = getFacade().proxy<CLeagueRequestProxy>();
        if (!proxy || !feature::succeeded(notification)) return;
        if (isFightEvening(secondOfDay()))
            proxy->doGetMyAssnVsInfoReq();
        else
            proxy->doGetAssnVsInfoReq();
    }
};

}  // namespace

const ModuleTable& CLeagueModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::League,
        .commands =
            {
                command<CLeagueStartUpCommand>(ModuleId::League),
                command<CLeagueJoinAssnCommand>(LeagueNote::Join),
                command<CLeagueChangeLeagueCommand>(LeagueNote::Change),
                command<CLeagueGetConsignmentCommand>(LeagueNote::GetOwnOffers),
                command<CLeagueCancelConsignmentCommand>(LeagueNote::Withdraw),
                command<CLeagueGetConsignmentReqCommand>(LeagueNote::GetOffers),
                command<CLeagueGetItemListRequestCommand>(LeagueNote::GetItems),
                command<CLeagueSetConsignmentReqCommand>(LeagueNote::Sell),
                command<CleagueBuyConsignmentReqCommand>(LeagueNote::Buy),
                command<CleagueGetNowTimeCommand>(LeagueNote::GetFights),
                command<CLeagueEnterGuideCommand>(LeagueNote::GetLeagues),
                command<CleagueGetNowTimeCommand>(PipeCode::P_EXIT_BATTLE_RES),
                command<CLeagueEnterBattleReqCommand>(LeagueNote::EnterBattle),
                command<CLeagueExitBattleReqCommand>(LeagueNote::ExitBattle),
            },
        .pipes = {PipeCode::P_JOIN_ASSN_RES, PipeCode::P_CHANGE_ASSN_RES, PipeCode::P_CANCEL_CONSIGNMENT_RES,
                  PipeCode::P_SET_CONSIGNMENT_RES, PipeCode::P_BUY_CONSIGNMENT_RES,
                  PipeCode::P_EXIT_BATTLE_RES},
    };
    return table;
}
