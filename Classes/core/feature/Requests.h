#pragma once

#include <string>

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/net/CNetManager.h"

// How a module asks the server. A request states only its own fields:
//
//   void CJobsRequestProxy::doWorkRequestReq(const std::string& status) {
//       sendRequest<proto::WorkingRequestData>([&](auto& request) { request.set_worktypeid(status); });
//   }
namespace feature {

// The player waits for the answer to an HTTP request, but not for those in the background.
enum class Channel { Http = 0, Udp = 1, Background = 2 };

// The wire id of a message type, by its name: proto::WorkingRequestData is WorkingRequest.
int messageId(const google::protobuf::Descriptor& type);

template <class Message>
int messageId() {
    static const int id = messageId(*Message::descriptor());
    return id;
}

// Sends a message as it is; for those few that go out before a character is chosen.
template <class Message>
void sendMessage(const Message& message, Channel channel = Channel::Http) {
    CNetManager::getInstance().sendPostRequest(messageId<Message>(), message.SerializePartialAsString(),
                                               static_cast<int>(channel));
}

// Sends a request of the current player: session token and player id are filled in where the message has
// them. Without a player nothing is sent.
template <class Message, class Fill>
void sendRequest(Fill&& fill, Channel channel = Channel::Http) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    Message message;
    if constexpr (requires { message.set_token(std::string()); }) message.set_token(player->getToken());
    if constexpr (requires { message.set_playerid(std::string()); }) message.set_playerid(player->id);
    fill(message);
    sendMessage(message, channel);
}

template <class Message>
void sendRequest(Channel channel = Channel::Http) {
    sendRequest<Message>([](Message&) {}, channel);
}

}  // namespace feature
