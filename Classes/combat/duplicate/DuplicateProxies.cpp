/*
 * Sends the patrols' requests to the server and turns its answers into notifications for the
 * screens. The request proxy's methods are run by the module's commands, and the response proxy
 * registers its handlers in its constructor. Some replies are relayed as they are, counts are
 * unpacked to an int, and friends and fight results are first converted to the module's own
 * structs. Both proxies share one flag, kept on the player, that tells whether an arriving list of
 * friends was asked for here.
 */
#include "combat/duplicate/DuplicateProxies.h"

#include "Armor.pb.h"
#include "Chat.pb.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/duplicate/RescueRun.h"
#include "core/feature/Requests.h"
#include "core/model/DataUtil.h"
#include "core/net/Holds.h"

using feature::sendRequest;

namespace {

// The chat asks for the friends as well, and every module hears the answers. False while one is ours.
void setFriendListAnswered(bool answered) {
    // Without a player there is nowhere to keep the flag, and the call does nothing.
    if (const auto player = DataSource::getInstance().getPlayer()) player->friendListAnswered = answered;
}

bool isFriendListAnswered() {
    // No player counts as answered, so a list that arrives then is dropped.
    const auto player = DataSource::getInstance().getPlayer();
    return !player || player->friendListAnswered;
}

}  // namespace

void CDuplicateRequestProxy::doAddConvoyCountReq() {
    sendRequest<proto::AddConvoyCountRequestData>();
}

void CDuplicateRequestProxy::doGetAddConvoyCountReq() {
    sendRequest<proto::GetAddConvoyCountRequestData>();
}

void CDuplicateRequestProxy::doGetAddAvengeConvoyCountReq() {
    sendRequest<proto::GetAddAvengeConvoyCountRequestData>();
}

void CDuplicateRequestProxy::doAddAvengeConvoyCountReq() {
    sendRequest<proto::AddAvengeConvoyCountRequestData>();
}

void CDuplicateRequestProxy::doGetConvoyProcessReq() {
    sendRequest<proto::GetConvoyProcessRequestData>();
}

void CDuplicateRequestProxy::doGetFriendListReq() {
    // The flag goes down before the request leaves, so that the answer is taken as ours.
    setFriendListAnswered(false);
    sendRequest<proto::GetFriendListRequestData>();
    // If the wait ends without a list, the flag has to go up again, or a later list meant for the
    // chat would open the invitation.
    onceWaitEnds([] { setFriendListAnswered(true); });
}

void CDuplicateRequestProxy::doGetPatrolReq() {
    sendRequest<proto::PatrolRequestData>();
}

void CDuplicateRequestProxy::doInviteFriendToFightReq(const std::string& friendId) {
    sendRequest<proto::InviteFriendToFightRequestData>(
        [&](auto& request) { request.set_friendid(friendId); });
}

void CDuplicateRequestProxy::doPatrolAvengeReq(const RescueRequest& rescue) {
    sendRequest<proto::PatrolAvengeRequestData>([&](auto& request) {
        // The protocol's type carries the task's id, and otherplayername all the fighters in one
        // string.
        request.set_type(rescue.taskId);
        request.set_otherplayername(rescue.fighters);
    });
}

void CDuplicateRequestProxy::doInviteFriendListReq() {
    sendRequest<proto::InviteFriendListRequestData>();
}

CDuplicateResponseProxy::CDuplicateResponseProxy() : ResponseProxy(NAME) {
    relayCount<proto::GetAddConvoyCountResponseData>(DuplicateNote::ShowEscort);
    relayCount<proto::GetAddAvengeConvoyCountResponseData>(DuplicateNote::ShowRescue);
    relayCount<proto::GetConvoyProcessResponseData>(DuplicateNote::EscortProgress);
    on(&CDuplicateResponseProxy::onGetFriendListRes);
    relay<proto::PatrolResponseData>(DuplicateNote::PatrolAccepted);
    on(&CDuplicateResponseProxy::onConvoyFightResultSM);
    relay<proto::PatrolAvengeResponseData>(DuplicateNote::RescueAccepted);
    on(&CDuplicateResponseProxy::onConvoyAvengePartolResultSM);
    relay<proto::InviteFriendListResponseData>(DuplicateNote::ShowLeader);
    // The reply to an invitation is expected but sets off no notification.
    expects<proto::InviteFriendToFightResponseData>();
}

template <class Reply>
void CDuplicateResponseProxy::relayCount(int notification) {
    on<Reply>([this, notification](const Reply& reply) {
        // The body is the address of this local, so a receiver that needs the number later must
        // copy it before the handler returns.
        const int count = reply.count();
        sendNotification(notification, &count);
    });
}

void CDuplicateResponseProxy::onGetFriendListRes(const proto::GetFriendListResponseData& reply) {
    // The flag is checked and then raised before the list is passed on, so one request opens the
    // invitation once, and a second list is ignored.
    if (isFriendListAnswered()) return;
    setFriendListAnswered(true);
    std::vector<SquadMember> friends;
    // The values go in by position, so they must keep the order of SquadMember's fields.
    for (const proto::OtherPlayer& player : reply.players())
        friends.push_back({player.name(), player.avatar(), player.level(), player.armorlevel()});
    sendNotification(DuplicateNote::ShowInvitation, &friends);
}

void CDuplicateResponseProxy::onConvoyFightResultSM(const proto::FightResultSMData& push) {
    PatrolFight result;
    DataUtil::parseFightResultData(&result.fight, &push);
    sendNotification(DuplicateNote::PatrolResult, &result);
}

void CDuplicateResponseProxy::onConvoyAvengePartolResultSM(
    const proto::ConvoyAvengePartolResultSMData& push) {
    // The player's own fight takes the same parser as the capital's patrol. Of the others only a
    // name and a flag arrive, without a fight to replay.
    PatrolFight result;
    DataUtil::parseFightResultData(&result.fight, &push.fightresult());
    for (const proto::AvengeFightResult& other : push.otherresult())
        result.others.push_back({other.name(), other.flag()});
    sendNotification(DuplicateNote::RescueResult, &result);
}
