#pragma once

#include "TigerTask.pb.h"
#include "core/feature/ResponseProxy.h"
#include "tasks/task/CTaskModuleFacade.h"

class CTaskResponeProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CTaskResponeProxy";
    CTaskResponeProxy() : ResponseProxy(NAME) {
        relay<proto::TigerTaskResponseData>(TaskNote::Board);
        relay<proto::TigerTaskCompleteResponseData>(TaskNote::TaskCompleted);
    }
};
