#include "tasks/task/CTaskMediator.h"

#include "TigerTask.pb.h"
#include "tasks/task/CTaskAcceptShowNewLayer.h"
#include "tasks/task/CTaskModuleFacade.h"
#include "tasks/task/CTaskNewLayer.h"

CTaskMediator::CTaskMediator() : ScreenMediator(NAME) {
    tells(TaskNote::Board, &CTaskMediator::showBoard);
    tells(TaskNote::TaskCompleted, &CTaskAcceptShowNewLayer::onCallBackGetRewardInfo);
    confirms(PipeCode::P_TIGER_REWARD_REFURBISH_RES, &CTaskNewLayer::refeshRewardResult);
    confirms(PipeCode::P_TIGER_ACCEPT_TASK_RES, &CTaskNewLayer::showAcceptTaskResult);
    confirms(PipeCode::P_TIGER_GIVE_UP_TASK_RES, &CTaskMediator::reloadBoard);
    confirms(PipeCode::P_TIGER_TASK_REFURBISH_RES, &CTaskMediator::reloadBoard);
}

void CTaskMediator::showBoard(const proto::TigerTaskResponseData& reply) {
    const bool hasTask = reply.task().tasktrue() > 0;
    if (hasTask)
        show<CTaskAcceptShowNewLayer>(feature::ViewSlot::Second, reply.task());
    else
        show<CTaskNewLayer>(feature::ViewSlot::Second, reply.task());
}

void CTaskMediator::reloadBoard() {
    sendNotification(TaskNote::GetBoard);
}
