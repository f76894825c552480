#include "jobs/jobs/CJobsModuleFacade.h"

#include "core/feature/PlayerRules.h"
#include "core/feature/RequestCommand.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "jobs/jobs/CJobsRequestProxy.h"
#include "jobs/jobs/CJobsResponseProxy.h"
#include "jobs/jobs/JobsMediators.h"

namespace {

// Leads to the enterprise where the player works, or to the employment agency.
class CJobsStartupCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        getFacade().registerMediator(std::make_shared<CCityWorkMediator>());
        getFacade().registerMediator(std::make_shared<CPrivateEnterWorkMediator>());
        getFacade().registerMediator(std::make_shared<CMembersListMediator>());
        getFacade().registerMediator(std::make_shared<CWorkCompanyDoorMediator>());
        getFacade().registerProxy(std::make_shared<CJobsRequestProxy>());
        getFacade().registerProxy(std::make_shared<CJobsResponseProxy>());

        const auto player = DataSource::getInstance().getPlayer();
        if (!player) return;
        if (!player->hasWork()) {
            PipeManager::getInstance().removeModule(ModuleId::Jobs);
            PipeManager::getInstance().startUpModule(ModuleId::Work);
            return;
        }
        sendNotification(feature::isPrivateEnterprise(player->work) ? JobsNote::ShowPrivateCompany
                                                                    : JobsNote::ShowCityCompany);
    }
};

using CWorkCompanyDoorCommand = feature::RequestCommand<&CJobsRequestProxy::doGetPrivateCommpanyReq>;
using CPrivateEnterWorkCommand = feature::RequestCommand<&CJobsRequestProxy::doGetMemberListReq>;
using CWorkGetColleagueInfoCommand = feature::RequestCommand<&CJobsRequestProxy::doGetColleagueInfoReq>;
using CWorkColleagueAddFriendCommand = feature::RequestCommand<&CJobsRequestProxy::doColleagueAddFried>;
using CWorkSubmitResignationCommand = feature::RequestCommand<&CJobsRequestProxy::doGetSubmitResignationReq>;
using CWorkBegingWorkJudgeCommand = feature::RequestCommand<&CJobsRequestProxy::doWorkRequestReq>;
using CJobsHaveWordedDaysCommand = feature::RequestCommand<&CJobsRequestProxy::doGetWorkingDaysReq>;

}  // namespace

const ModuleTable& CJobsModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Jobs,
        .commands =
            {
                command<CJobsStartupCommand>(ModuleId::Jobs),
                command<CWorkCompanyDoorCommand>(JobsNote::GetCompany),
                command<CPrivateEnterWorkCommand>(JobsNote::GetColleagues),
                command<CWorkGetColleagueInfoCommand>(JobsNote::GetColleagueCard),
                command<CWorkColleagueAddFriendCommand>(JobsNote::AskForFriendship),
                command<CWorkSubmitResignationCommand>(JobsNote::Resign),
                command<CWorkBegingWorkJudgeCommand>(JobsNote::Work),
                command<CJobsHaveWordedDaysCommand>(JobsNote::GetWorkedDays),
            },
        .pipes = {PipeCode::P_RESIGN_RES, PipeCode::P_ADD_FRIEND_RES},
    };
    return table;
}
