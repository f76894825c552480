#include "shopping/club/CClubModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "shopping/club/ClubMediators.h"
#include "shopping/club/ClubProxies.h"

namespace {

using CClubStartUpCommand =
    feature::StartUpCommand<ClubNote::ShowEntrance, CClubRequestProxy, CClubResponseProxy, CClubDoorMediator,
                            CClubBusinessMediator, CClubLuxuryMediator, CClubProductionPlanMediator>;
using CClubBusinessCommand = feature::RequestCommand<&CClubRequestProxy::doGetBusinessAttrReq>;
using CClubCompanyPlanCommand = feature::RequestCommand<&CClubRequestProxy::doJoinCompanyPlanReq>;
using CClubBuyItemRequesCommand = feature::RequestCommand<&CClubRequestProxy::doBuyItemRequest>;

}  // namespace

const ModuleTable& CClubModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Club,
        .commands =
            {
                command<CClubStartUpCommand>(ModuleId::Club),
                command<CClubBusinessCommand>(ClubNote::JoinParty),
                command<CClubCompanyPlanCommand>(ClubNote::JoinPlan),
                command<CClubBuyItemRequesCommand>(ClubNote::BuyItem),
            },
        .pipes = {PipeCode::P_COMPANY_PLAN_RES, PipeCode::P_BUY_ITEM_RES},
    };
    return table;
}
