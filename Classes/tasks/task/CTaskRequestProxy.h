#pragma once

#include <array>

#include "core/mvc/Proxy.h"

struct TaskChoice {
    int taskId = 0;
    std::array<int, 4> rewardIds{};
};

class CTaskRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CTaskRequestProxy";
    CTaskRequestProxy() : Proxy(NAME) {}

    void tigerTaskReq();
    void tigerAcceptTaskReq(const TaskChoice& choice);
    void tigerGiveUpTaskReq();
    void tigerTaskRefurbishReq(const std::array<int, 4>& taskIds);
    void tigerRewardRefurbishReq();
    void tigerTaskCompleteReq();
};
