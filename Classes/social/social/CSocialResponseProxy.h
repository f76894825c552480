#pragma once

#include <vector>

#include "core/feature/ResponseProxy.h"

struct CItem;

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
    void onGetJinLuanCardRes(const std::vector<CItem>& items);
};
