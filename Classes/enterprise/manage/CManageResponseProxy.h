#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetEmployeeListResponseData;
}

class CManageResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CManageResponseProxy";
    CManageResponseProxy();

  private:
    void onGetEmployeeListRes(const proto::GetEmployeeListResponseData& reply);
};
