#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class SendMsgSMData;
}

class CMailResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CMailResponseProxy";
    CMailResponseProxy();

  private:
    void onSendMsgSMRes(const proto::SendMsgSMData& line);
};
