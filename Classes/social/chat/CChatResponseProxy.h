#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class SendChatSMData;
}

class CChatResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CChatResponseProxy";
    CChatResponseProxy();

  private:
    void onSendChatSMRes(const proto::SendChatSMData& push);
};
