#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetNPCResponseData;
class GetSocialGiftResponseData;
}  // namespace proto

class CSocialResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CSocialResponseProxy";
    CSocialResponseProxy();

  private:
    void onGetNpcRes(const proto::GetNPCResponseData& reply);
    void onGetGiftListRes(const proto::GetSocialGiftResponseData& reply);
};
