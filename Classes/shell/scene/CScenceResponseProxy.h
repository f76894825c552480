#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class SysMsgSMData;
}

class CScenceResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CScenceResponseProxy";
    CScenceResponseProxy();

  private:
    void onGetSysInfoSM(const proto::SysMsgSMData& push);
};
