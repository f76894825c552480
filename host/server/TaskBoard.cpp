#include "host/server/TaskBoard.h"

#include <algorithm>

#include "TigerTask.pb.h"

namespace host {

TaskBoard::TaskBoard() {
    state_["count"] = state_["refurbishCount"] = 5;
    // The first is a patrol: newcomers go on one next, and then see what a finished task brings.
    const int offered[] = {14, 8, 1, 22};
    for (int i = 0; i < 4; ++i) state_["task" + std::to_string(i + 1)] = offered[i];
    clear();
}

void TaskBoard::clear() {
    for (const char* field : {"taskTrue", "taskStatus", "reward1", "reward2", "reward3", "reward4"})
        state_[field] = 0;
}

void TaskBoard::spend(const char* field) {
    state_[field] = std::max(state_[field].asInt() - 1, 0);
}

void TaskBoard::see(const Request& request) {
    if (request.name == "AddPlayerRequest") *this = TaskBoard();  // for the newcomer
    if (request.name == "TigerRewardRefurbishRequest") spend("refurbishCount");
    if (request.name == "TigerAcceptTaskRequest") {
        const auto& choice = request.as<proto::TigerAcceptTaskRequestData>();
        spend("count");
        state_["taskTrue"] = choice.taskid();
        state_["reward1"] = choice.reward1();
        state_["reward2"] = choice.reward2();
        state_["reward3"] = choice.reward3();
        state_["reward4"] = choice.reward4();
    }
    if (request.name == "TigerTaskUpdateCompleteRequest") state_["taskStatus"] = 1;
    if (request.name == "TigerGiveUpTaskRequest" || request.name == "TigerTaskCompleteRequest") clear();
}

}  // namespace host
