#include "shell/home/CMainRequestProxy.h"

#include "Company.pb.h"
#include "Reward.pb.h"
#include "SocialIntercourse.pb.h"
#include "core/feature/Requests.h"
#include "core/mvc/LifeCircleLogger.h"

void CMainRequestProxy::doGetSocialTipMsgRequest() {
    feature::sendRequest<proto::GetSocialTipMsgRequestData>();
}

void CMainRequestProxy::doGetTipMsgRequestReq() {
    LifeCircleLogger("doGetTipMsgRequestReq");
    feature::sendRequest<proto::GetTipMsgRequestData>([](auto& request) { request.set_type("2"); });
}

void CMainRequestProxy::doGetGiftBagReq(const GiftCode& gift) {
    LifeCircleLogger("doGetGiftBagReq");
    feature::sendRequest<proto::GetGiftBagRequestData>(
        [&](auto& request) { request.set_giftcode(gift.code); });
}

void CMainRequestProxy::doGetRewardReq(const RewardClaim& claim) {
    LifeCircleLogger("doGetRewardReq");
    feature::sendRequest<proto::GetRewardRequestData>([&](auto& request) {
        request.set_id(claim.id);
        request.set_type(claim.type);
        request.set_tmp(claim.code);
    });
}
