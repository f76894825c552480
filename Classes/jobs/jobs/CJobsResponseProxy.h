#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetEnterpriseInfoByPidResponseData;
}

class CJobsResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CJobsResponseProxy";
    CJobsResponseProxy();

  private:
    void onGetPrivateEnterWorkInfo(const proto::GetEnterpriseInfoByPidResponseData& reply);
};
