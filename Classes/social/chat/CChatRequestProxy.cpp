/*
 * Turns the module's requests into protobuf messages and sends them. The methods are run by the
 * commands in CChatModuleFacade.cpp, and none returns a result: replies come in later, through
 * CChatResponseProxy or as pipe confirmations. Chat lines and invitations name the Udp channel;
 * the other requests leave the channel to sendRequest()'s default.
 */
#include "social/chat/CChatRequestProxy.h"

#include "Chat.pb.h"
#include "Work.pb.h"
#include "core/feature/Requests.h"

using feature::sendRequest;

void CChatRequestProxy::doGetFriendListReq() {
    sendRequest<proto::GetFriendListRequestData>();
}

void CChatRequestProxy::doDelFriendInfoReq(const std::string& friendId) {
    sendRequest<proto::DelFriendRequestData>([&](auto& request) { request.set_friendid(friendId); });
}

void CChatRequestProxy::doGetApplyListReq() {
    sendRequest<proto::GetApplyListRequestData>();
}

// One message answers for the whole list. Accepting two applicants sends type 1 with both ids,
// refusing them sends type 0 with the same ids. With no ids nothing is sent, so no confirmation
// follows either.
void CChatRequestProxy::doAcceptOrRefuseApplyReq(const ApplicationAnswer& answer) {
    if (answer.playerIds.empty()) return;
    sendRequest<proto::AcceptApplyRequestData>([&](auto& request) {
        request.set_type(answer.accepted ? 1 : 0);
        for (const std::string& id : answer.playerIds) request.add_ids(id);
    });
}

void CChatRequestProxy::doAskLearnSkillReq(const Lesson& lesson) {
    sendRequest<proto::AskLearnSkillRequestData>([&](auto& request) {
        request.set_teacher(lesson.friendId);
        request.set_skilltype(lesson.skillType);
    });
}

// The sender's id travels in the message as the line gives it, so the caller must have filled in
// both "from" and "to".
void CChatRequestProxy::doSendChatMessageReq(const ChatLine& line) {
    sendRequest<proto::SendChatCMData>(
        [&](auto& request) {
            request.set_message(line.text);
            request.set_from(line.from);
            request.set_to(line.to);
        },
        feature::Channel::Udp);
}

void CChatRequestProxy::doInvitePlayerCMReq(const std::vector<std::string>& emails) {
    sendRequest<proto::InvitePlayerCMData>(
        [&](auto& request) {
            for (const std::string& email : emails) request.add_emails(email);
        },
        feature::Channel::Udp);
}

// The id of the player asked about goes into the field playerid2.
void CChatRequestProxy::doGetPlayerInfoReq(const std::string& playerId) {
    sendRequest<proto::GetPlayerInfoRequestData>([&](auto& request) { request.set_playerid2(playerId); });
}

void CChatRequestProxy::doGetMsgReq(const std::string& friendId) {
    sendRequest<proto::GetChatMsgRequestData>([&](auto& request) { request.set_friendid(friendId); });
}
