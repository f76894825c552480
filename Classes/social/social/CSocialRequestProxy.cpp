#include "social/social/CSocialRequestProxy.h"

#include "Item.pb.h"
#include "SocialIntercourse.pb.h"
#include "core/feature/Requests.h"

using feature::sendRequest;

void CSocialRequestProxy::doGetNpcReq() {
    sendRequest<proto::GetNPCRequestData>();
}

void CSocialRequestProxy::doGetAddSocialCountReq() {
    sendRequest<proto::GetAddSocialCountRequestData>();
}

void CSocialRequestProxy::doAddSocialTimesReq() {
    sendRequest<proto::AddSocialIntercourseRequestData>();
}

void CSocialRequestProxy::doGetGiftListReq() {
    sendRequest<proto::GetSocialGiftRequestData>();
}

void CSocialRequestProxy::doSendGiftReq(const NpcItem& gift) {
    sendRequest<proto::SendGiftRequestData>([&](auto& request) {
        request.set_npcid(gift.npcId);
        request.set_itemid(gift.itemId);
    });
}

void CSocialRequestProxy::doCarExchangeReq(const NpcItem& card) {
    sendRequest<proto::ExchangeRequestData>([&](auto& request) {
        request.set_npcid(card.npcId);
        request.set_itemid(card.itemId);
    });
}

void CSocialRequestProxy::doUseJinluanReq(const CardUse& use) {
    sendRequest<proto::UseItemRequestData>([&](auto& request) {
        request.set_itemid(use.cardId);
        request.set_targetid(use.npcId);
    });
}

void CSocialRequestProxy::doRolledSheetsReq(const std::string& npcId) {
    sendRequest<proto::RollSheetRequestData>([&](auto& request) { request.set_npcid(npcId); });
}

void CSocialRequestProxy::doIntercourseReq(const Outing& outing) {
    sendRequest<proto::SocialIntercourseRequestData>([&](auto& request) {
        request.set_npcid(outing.npcId);
        request.set_eventid(std::to_string(outing.event));
    });
}

void CSocialRequestProxy::doNoSocialIntercourseReq(const std::string& npcId) {
    sendRequest<proto::NoSocialIntercourseRequestData>([&](auto& request) { request.set_npcid(npcId); });
}
