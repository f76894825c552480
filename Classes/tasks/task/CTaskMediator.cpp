#include "tasks/task/CTaskMediator.h"

#include "TigerTask.pb.h"
#include "tasks/task/CTaskAcceptShowNewLayer.h"
#include "tasks/task/CTaskModuleFacade.h"
#include "tasks/task/CTaskNewLayer.h"

using feature::ViewSlot;

std::vector<int> CTaskMediator::listNotificationInterests() const {
    return {TaskNote::Board,
            PipeCode::P_TIGER_ACCEPT_TASK_RES,
            PipeCode::P_TIGER_GIVE_UP_TASK_RES,
            PipeCode::P_TIGER_TASK_REFURBISH_RES,
            PipeCode::P_TIGER_REWARD_REFURBISH_RES,
            TaskNote::TaskCompleted};
}

void CTaskMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto board = screen<CTaskNewLayer>();
    switch (notification.getName()) {
        case TaskNote::Board:
            if (const auto* reply = notification.body<const proto::TigerTaskResponseData>()) {
                if (reply->task().tasktrue() > 0)
                    show<CTaskAcceptShowNewLayer>(ViewSlot::Second, reply->task());
                else
                    show<CTaskNewLayer>(ViewSlot::Second, reply->task());
            }
            break;
        case PipeCode::P_TIGER_REWARD_REFURBISH_RES:
            if (board && feature::succeeded(notification)) board->refeshRewardResult();
            break;
        case PipeCode::P_TIGER_ACCEPT_TASK_RES:
            if (board && feature::succeeded(notification)) sendNotification(TaskNote::GetBoard);
            break;
        case PipeCode::P_TIGER_GIVE_UP_TASK_RES:
        case PipeCode::P_TIGER_TASK_REFURBISH_RES:
            if (feature::succeeded(notification)) sendNotification(TaskNote::GetBoard);
            break;
        case TaskNote::TaskCompleted:
            if (const auto task = screen<CTaskAcceptShowNewLayer>()) task->onCallBackGetRewardInfo();
            break;
    }
}
