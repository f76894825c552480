/*
 * Declares the receiver of the home module's answers; its handlers are private because they are
 * reached through the registrations made in the constructor.
 */
#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
// The names are enough here, as the handlers take references; code that includes this header is
// spared the protobuf headers.
class GetGiftBagResponseData;
class GetRewardResponseData;
class GetSocialTipMsgResponseData;
class GetTipMsgResponseData;
}  // namespace proto

class CMainResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CMainResponseProxy";
    CMainResponseProxy();

  private:
    void onGetRewardRes(const proto::GetRewardResponseData& reply);
    void onGetGiftBagRes(const proto::GetGiftBagResponseData& reply);
    void onGetTipMsgRequestRes(const proto::GetTipMsgResponseData& reply);
    void onGetSocialTipMsgRequestRes(const proto::GetSocialTipMsgResponseData& reply);
    void onGetTrendsSM(engine::AnyRef trend);
};
