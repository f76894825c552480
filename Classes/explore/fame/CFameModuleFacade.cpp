#include "explore/fame/CFameModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "explore/fame/CFameMediator.h"
#include "explore/fame/FameProxies.h"

namespace {

using feature::RequestCommand;

using CFameStartupCommand =
    feature::StartUpCommand<FameNote::ShowDoor, CFameMediator, CFameRequestProxy, CFameResponseProxy>;
using CFameDonateRequestCommand = RequestCommand<&CFameRequestProxy::doDonateReq>;
using CFameGetDonateRankReqCommand = RequestCommand<&CFameRequestProxy::doGetDonateRankReq>;
using CFameGetHeroRequestCommand = RequestCommand<&CFameRequestProxy::doGetHeroReq>;
using CFameReadCelebrityCMCommand = RequestCommand<&CFameRequestProxy::doReadCelebrityCMReq>;
using CFameLookHeroReqCommand = RequestCommand<&CFameRequestProxy::doLookHeroReq>;
using CFameGetDonateLastWeekRankCommand = RequestCommand<&CFameRequestProxy::doGetDonateLastWeekRankReq>;

}  // namespace

const ModuleTable& CFameModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Fame,
        .commands = {command<CFameStartupCommand>(ModuleId::Fame),
                     command<CFameDonateRequestCommand>(FameNote::Donate),
                     command<CFameGetDonateRankReqCommand>(FameNote::GetRank),
                     command<CFameGetHeroRequestCommand>(FameNote::GetHeroes),
                     command<CFameReadCelebrityCMCommand>(FameNote::ReadCelebrity),
                     command<CFameLookHeroReqCommand>(FameNote::LookAtHero),
                     command<CFameGetDonateLastWeekRankCommand>(FameNote::GetLastWeekRank)},
        .pipes = {PipeCode::P_DONATE_RES},
    };
    return table;
}
