#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetAchievementResponseData;
class GetAchievementRewardResponseData;
class GetNewsResponseData;
class GetNewsRewardResponseData;
class GetTodayMsgResponseData;
}  // namespace proto

class CNewsResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CNewsResponseProxy";
    CNewsResponseProxy();

  private:
    void onGetNewsRes(const proto::GetNewsResponseData& reply);
    void onGetTodayTrendsRes(const proto::GetTodayMsgResponseData& reply);
    void onGetAchievementRes(const proto::GetAchievementResponseData& reply);
    void onGetAchRewardRes(const proto::GetAchievementRewardResponseData& reply);
    void onGetRedPacketRes(const proto::GetNewsRewardResponseData& reply);
};
