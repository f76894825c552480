#include "tests/core/net/Loopback.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <sys/time.h>

#include <array>

namespace {

engine::FileDescriptor bindLoopback(int type) {
    engine::FileDescriptor socket(::socket(AF_INET, type, 0));
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    bind(socket.get(), reinterpret_cast<sockaddr*>(&address), sizeof address);
    const timeval patience{.tv_sec = 5, .tv_usec = 0};
    setsockopt(socket.get(), SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
    return socket;
}

int portOf(const engine::FileDescriptor& socket) {
    sockaddr_in address{};
    socklen_t size = sizeof address;
    getsockname(socket.get(), reinterpret_cast<sockaddr*>(&address), &size);
    return ntohs(address.sin_port);
}

std::string readRequest(const engine::FileDescriptor& connection) {
    std::string request;
    std::array<char, 4096> part;
    while (true) {
        const auto head = request.find("\r\n\r\n");
        const auto length = request.find("Content-Length: ");
        if (head != std::string::npos && length != std::string::npos) {
            const auto wanted = std::stoul(request.substr(length + 16));
            if (request.size() >= head + 4 + wanted) return request.substr(head + 4);
        }
        const ssize_t size = recv(connection.get(), part.data(), part.size(), 0);
        if (size <= 0) return {};
        request.append(part.data(), static_cast<std::size_t>(size));
    }
}

}  // namespace

HttpPeer::HttpPeer() : socket_(bindLoopback(SOCK_STREAM)) {
    listen(socket_.get(), 5);
}

std::string HttpPeer::url() const {
    return "http://127.0.0.1:" + std::to_string(portOf(socket_));
}

std::string HttpPeer::serve(const std::string& body, const std::string& status) {
    const engine::FileDescriptor connection(accept(socket_.get(), nullptr, nullptr));
    if (!connection) return {};
    const std::string request = readRequest(connection);
    const std::string answer = "HTTP/1.1 " + status +
                               "\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) +
                               "\r\n\r\n" + body;
    ::send(connection.get(), answer.data(), answer.size(), MSG_NOSIGNAL);
    return request;
}

UdpPeer::UdpPeer() : socket_(bindLoopback(SOCK_DGRAM)) {}

int UdpPeer::port() const {
    return portOf(socket_);
}

std::string UdpPeer::receive() {
    std::array<char, 2048> datagram;
    socklen_t size = sizeof client_;
    const ssize_t length = recvfrom(socket_.get(), datagram.data(), datagram.size(), 0,
                                    reinterpret_cast<sockaddr*>(&client_), &size);
    return length > 0 ? std::string(datagram.data(), static_cast<std::size_t>(length)) : std::string();
}

bool UdpPeer::isSilent() {
    char byte = 0;
    return recv(socket_.get(), &byte, 1, MSG_DONTWAIT | MSG_PEEK) < 0;
}

void UdpPeer::sendTo(const sockaddr_in& client, const std::string& datagram) const {
    sendto(socket_.get(), datagram.data(), datagram.size(), 0, reinterpret_cast<const sockaddr*>(&client),
           sizeof client);
}
