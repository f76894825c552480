#include "shell/news/CNewsRequestProxy.h"

#include "Achievement.pb.h"
#include "SystemMsg.pb.h"
#include "Work.pb.h"
#include "core/feature/Requests.h"

void CNewsRequestProxy::doGetNewsReq() {
    feature::sendRequest<proto::GetNewsRequestData>();
}

void CNewsRequestProxy::doGetAchievenmentReq() {
    feature::sendRequest<proto::GetAchievementRequestData>();
}

void CNewsRequestProxy::doGetRewardReq(const AchievementId& achievement) {
    feature::sendRequest<proto::GetAchievementRewardRequestData>([&](auto& request) {
        request.set_type(achievement.type);
        request.set_id(achievement.id);
    });
}

void CNewsRequestProxy::doGetRedPacketReq() {
    feature::sendRequest<proto::GetNewsRewardRequestData>();
}
