#include "tasks/task/CTaskRequestProxy.h"

#include "TigerTask.pb.h"
#include "core/feature/Requests.h"

using feature::sendRequest;

void CTaskRequestProxy::tigerTaskReq() {
    sendRequest<proto::TigerTaskRequestData>();
}

void CTaskRequestProxy::tigerAcceptTaskReq(const TaskChoice& choice) {
    sendRequest<proto::TigerAcceptTaskRequestData>([&](auto& request) {
        request.set_taskid(choice.taskId);
        request.set_reward1(choice.rewardIds[0]);
        request.set_reward2(choice.rewardIds[1]);
        request.set_reward3(choice.rewardIds[2]);
        request.set_reward4(choice.rewardIds[3]);
    });
}

void CTaskRequestProxy::tigerGiveUpTaskReq() {
    sendRequest<proto::TigerGiveUpTaskRequestData>();
}

void CTaskRequestProxy::tigerTaskRefurbishReq(const std::array<int, 4>& taskIds) {
    sendRequest<proto::TigerTaskRefurbishRequestData>([&](auto& request) {
        request.set_task1(taskIds[0]);
        request.set_task2(taskIds[1]);
        request.set_task3(taskIds[2]);
        request.set_task4(taskIds[3]);
    });
}

void CTaskRequestProxy::tigerRewardRefurbishReq() {
    sendRequest<proto::TigerRewardRefurbishRequestData>();
}

void CTaskRequestProxy::tigerTaskCompleteReq() {
    sendRequest<proto::TigerTaskCompleteRequestData>();
}
