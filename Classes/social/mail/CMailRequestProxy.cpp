#include "social/mail/CMailRequestProxy.h"

#include "Consume.pb.h"
#include "Mail.pb.h"
#include "SystemMsg.pb.h"
#include "Work.pb.h"
#include "core/feature/Requests.h"

using feature::sendRequest;

namespace {

template <class Message>
void sendMailIds(const std::vector<std::string>& mailIds) {
    sendRequest<Message>(
        [&](auto& request) { request.mutable_mails()->Assign(mailIds.begin(), mailIds.end()); });
}

}  // namespace

void CMailRequestProxy::doGetMailListReq() {
    sendRequest<proto::GetMailListRequestData>();
}

void CMailRequestProxy::doSetMailReadReq(const MailFlag& flag) {
    sendRequest<proto::SetMailReadCMData>(
        [&](auto& request) {
            request.set_mailid(flag.mailId);
            request.set_read(flag.read);
        },
        feature::Channel::Udp);
}

void CMailRequestProxy::doDelMailReq(const std::vector<std::string>& mailIds) {
    sendMailIds<proto::DelMailRequestData>(mailIds);
}

void CMailRequestProxy::doGetMailItemReq(const std::vector<std::string>& mailIds) {
    sendMailIds<proto::GetMailItemRequestData>(mailIds);
}

void CMailRequestProxy::doSendMsgCMReq(const ChannelLine& line) {
    sendRequest<proto::SendMsgCMData>(
        [&](auto& request) {
            request.set_message(line.text);
            request.set_channel(line.channel);
        },
        feature::Channel::Udp);
}

void CMailRequestProxy::doGetPlayerInfoReq(const std::string& playerId) {
    sendRequest<proto::GetPlayerInfoRequestData>([&](auto& request) { request.set_playerid2(playerId); });
}

void CMailRequestProxy::doAddFriendReq(const std::string& playerId) {
    sendRequest<proto::AddFriendRequestData>([&](auto& request) { request.set_friendid(playerId); });
}

void CMailRequestProxy::doGetADConsumeInfoReq(const std::string& enterpriseId) {
    sendRequest<proto::ConsumePrivateEnterpriseAdRequestData>(
        [&](auto& request) { request.set_enterpriseid(enterpriseId); });
}
