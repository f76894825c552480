#pragma once

#include <netinet/in.h>

#include <chrono>
#include <list>
#include <optional>
#include <string>

#include "host/server/Exchange.h"
#include "host/server/Socket.h"

namespace host {

// The datagrams to the one client. Pushes are numbered from the order that the client expects, and sent again
// with its keep-alive until they are acknowledged. Not safe from several threads by itself.
class PushChannel {
  public:
    explicit PushChannel(Socket socket) : socket_(std::move(socket)) {}
    const Socket& socket() const { return socket_; }

    // The frame of the next datagram, if there is one. Notices keep-alives, acknowledgements and logouts.
    std::optional<Request> receive();

    void push(const std::string& name, const google::protobuf::Message& message);
    void pushAs(int order, const std::string& name, const google::protobuf::Message& message);
    // Whether a push was sent and may still be acknowledged.
    bool busy() const;

  private:
    using Clock = std::chrono::steady_clock;
    struct Push {
        int order;  // 0 until it is sent
        std::string name;
        std::shared_ptr<const google::protobuf::Message> message;
        Clock::time_point sent;
    };
    void clientIsAlive(const sockaddr_in& address, int expectedOrder);
    void acknowledged(int protocol, int order);
    void send(Push& push);
    void sendBytes(const std::string& bytes);

    Socket socket_;
    std::optional<sockaddr_in> client_;
    std::list<Push> waiting_;  // for the client, or for its acknowledgement
    int nextOrder_ = 1;
};

}  // namespace host
