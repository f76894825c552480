#pragma once

#include <netinet/in.h>

#include <string>

#include "engine/base/FileDescriptor.h"

// The far ends of the session's transports, one exchange or datagram at a time. What doesn't come within five
// seconds is an empty text.

class HttpPeer {
  public:
    HttpPeer();
    std::string url() const;
    // Answers the next request, and returns its body.
    std::string serve(const std::string& body, const std::string& status = "200 OK");

  private:
    engine::FileDescriptor socket_;
};

class UdpPeer {
  public:
    UdpPeer();
    int port() const;
    // The next datagram; answers go to its sender.
    std::string receive();
    bool isSilent();
    void send(const std::string& datagram) const { sendTo(client_, datagram); }
    const sockaddr_in& client() const { return client_; }
    void sendTo(const sockaddr_in& client, const std::string& datagram) const;

  private:
    engine::FileDescriptor socket_;
    sockaddr_in client_{};
};
