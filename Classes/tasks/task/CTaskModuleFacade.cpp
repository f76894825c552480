#include "tasks/task/CTaskModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "tasks/task/CTaskMediator.h"
#include "tasks/task/CTaskRequestProxy.h"
#include "tasks/task/CTaskResponeProxy.h"

namespace {

using CTaskStartUpCommond =
    feature::StartUpCommand<TaskNote::GetBoard, CTaskMediator, CTaskRequestProxy, CTaskResponeProxy>;
using CTaskTigerTaskRequestCommond = feature::RequestCommand<&CTaskRequestProxy::tigerTaskReq>;
using CTaskAcceptReqCommond = feature::RequestCommand<&CTaskRequestProxy::tigerAcceptTaskReq>;
using CTaskGiveUpReqCommond = feature::RequestCommand<&CTaskRequestProxy::tigerGiveUpTaskReq>;
using CTaskRefshReqCommond = feature::RequestCommand<&CTaskRequestProxy::tigerTaskRefurbishReq>;
using CTaskTigerRewardRefshReqCommond = feature::RequestCommand<&CTaskRequestProxy::tigerRewardRefurbishReq>;
using CTaskCompleteReqCommond = feature::RequestCommand<&CTaskRequestProxy::tigerTaskCompleteReq>;

}  // namespace

const ModuleTable& CTaskModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Task,
        .commands =
            {
                command<CTaskStartUpCommond>(ModuleId::Task),
                command<CTaskTigerTaskRequestCommond>(TaskNote::GetBoard),
                command<CTaskAcceptReqCommond>(TaskNote::AcceptTask),
                command<CTaskGiveUpReqCommond>(TaskNote::GiveUpTask),
                command<CTaskRefshReqCommond>(TaskNote::DrawTasks),
                command<CTaskTigerRewardRefshReqCommond>(TaskNote::DrawRewards),
                command<CTaskCompleteReqCommond>(TaskNote::CompleteTask),
            },
        .pipes = {PipeCode::P_TIGER_REWARD_REFURBISH_RES, PipeCode::P_TIGER_TASK_REFURBISH_RES,
                  PipeCode::P_TIGER_GIVE_UP_TASK_RES, PipeCode::P_TIGER_ACCEPT_TASK_RES},
    };
    return table;
}
