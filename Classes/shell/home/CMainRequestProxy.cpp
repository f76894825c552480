/*
 * Sends the home module's requests: each method picks the protobuf message, fills it in a callback
 * where it has fields to set, and leaves the rest to feature::sendRequest.
 */
#include "shell/home/CMainRequestProxy.h"

#include "Company.pb.h"
#include "Reward.pb.h"
#include "SocialIntercourse.pb.h"
#include "core/feature/Requests.h"

void CMainRequestProxy::doGetSocialTipMsgRequest() {
    feature::sendRequest<proto::GetSocialTipMsgRequestData>();
}

void CMainRequestProxy::doGetTipMsgRequestReq() {
    feature::sendRequest<proto::GetTipMsgRequestData>([](auto& request) { request.set_type("2"); });
}

void CMainRequestProxy::doGetGiftBagReq(const GiftCode& gift) {
    feature::sendRequest<proto::GetGiftBagRequestData>(
        [&](auto& request) { request.set_giftcode(gift.code); });
}

// The code travels in the field tmp. The reply brings an id and a type again, by which the
// mediator deletes the reward from the player.
void CMainRequestProxy::doGetRewardReq(const RewardClaim& claim) {
    feature::sendRequest<proto::GetRewardRequestData>([&](auto& request) {
        request.set_id(claim.id);
        request.set_type(claim.type);
        request.set_tmp(claim.code);
    });
}
