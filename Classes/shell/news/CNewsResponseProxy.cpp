#include "shell/news/CNewsResponseProxy.h"

#include "Achievement.pb.h"
#include "SystemMsg.pb.h"
#include "Work.pb.h"
#include "shell/news/Achievements.h"
#include "shell/news/CNewsModuleFacade.h"
#include "shell/news/NewsRecords.h"

CNewsResponseProxy::CNewsResponseProxy() : ResponseProxy(NAME) {
    on(&CNewsResponseProxy::onGetNewsRes);
    on(&CNewsResponseProxy::onGetTodayTrendsRes);
    on(&CNewsResponseProxy::onGetAchievementRes);
    on(&CNewsResponseProxy::onGetAchRewardRes);
    on(&CNewsResponseProxy::onGetRedPacketRes);
}

void CNewsResponseProxy::onGetNewsRes(const proto::GetNewsResponseData& reply) {
    const CityNewsInfo news{.newsId = reply.newsid(),
                            .enterpriseType = reply.playerenterprisetype(),
                            .effectType = reply.effecttype(),
                            .info = {reply.info().begin(), reply.info().end()}};
    sendNotification(NewsNote::ShowHeadline, &news);
}

// The page shows the trends that the server has pushed; the reply only opens it.
void CNewsResponseProxy::onGetTodayTrendsRes(const proto::GetTodayMsgResponseData&) {
    sendNotification(NewsNote::ShowTrends);
}

void CNewsResponseProxy::onGetAchievementRes(const proto::GetAchievementResponseData& reply) {
    AchievementStates states;
    for (const proto::AchievementInfo& info : reply.info())
        states.emplace(AchievementId{info.type(), info.id()}, info.ok());
    sendNotification(NewsNote::ShowAchievements, &states);
}

void CNewsResponseProxy::onGetAchRewardRes(const proto::GetAchievementRewardResponseData&) {
    sendNotification(NewsNote::AchievementClaimed);
}

void CNewsResponseProxy::onGetRedPacketRes(const proto::GetNewsRewardResponseData& reply) {
    const RedPacket packet{reply.itemid(), reply.flag()};
    sendNotification(NewsNote::RedPacketClaimed, &packet);
}
