#include "core/net/CUdpClient.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>

#include <algorithm>
#include <array>
#include <cerrno>
#include <cstdint>
#include <limits>
#include <optional>
#include <utility>

#include "Common.pb.h"
#include "Protocol.pb.h"
#include "core/net/CNetManager.h"
#include "core/net/Frames.h"
#include "core/net/MessageHandler.h"
#include "engine/base/Log.h"

namespace {

constexpr float KeepAliveSeconds = 30;
constexpr std::size_t LongestDatagram = 1024;

std::optional<sockaddr_in> addressOf(const std::string& address, int port) {
    sockaddr_in server{};
    server.sin_family = AF_INET;
    if (port <= 0 || port > std::numeric_limits<std::uint16_t>::max()) return {};
    server.sin_port = htons(static_cast<std::uint16_t>(port));
    if (inet_pton(AF_INET, address.c_str(), &server.sin_addr) != 1) return {};
    return server;
}

}  // namespace

bool CUdpClient::init(const std::string& address, int port, const std::string& playerId) {
    playerId_ = playerId;
    engine::log("init udp socket %s:%d", address.c_str(), port);
    const auto server = addressOf(address, port);
    // Not connected: that would tie it to the network that the phone is in now.
    engine::FileDescriptor socket(::socket(AF_INET, SOCK_DGRAM | SOCK_CLOEXEC, 0));
    engine::FileDescriptor wakeUp(eventfd(0, EFD_CLOEXEC));
    if (!server || !socket || !wakeUp) return false;

    server_ = *server;
    socket_ = std::move(socket);
    wakeUp_ = std::move(wakeUp);
    elapsed_ = 0;
    keepAlive();
    receiver_ = std::thread(&CUdpClient::udpReceiveThread, this);
    return true;
}

void CUdpClient::close() {
    if (receiver_.joinable()) {
        eventfd_write(wakeUp_.get(), 1);
        receiver_.join();
    }
    socket_ = engine::FileDescriptor();
    wakeUp_ = engine::FileDescriptor();
}

void CUdpClient::send(const CByteBuffer& frame) {
    if (socket_)
        sendto(socket_.get(), frame.contents(), frame.size(), MSG_NOSIGNAL,
               reinterpret_cast<const sockaddr*>(&server_), sizeof server_);
}

void CUdpClient::receivedMsg(int protocol, int order) {
    proto::PlayerReceivedCMData received;
    received.set_playerid(playerId_);
    received.set_protocol(protocol);
    received.set_order(order);
    if (const auto frame = requestFrame(proto::PlayerReceivedCM, received.SerializeAsString())) send(*frame);
}

void CUdpClient::keepAlive() {
    proto::PlayerLiveCMData live;
    live.set_playerid(playerId_);
    live.set_order(session_.expectedPushOrder());
    if (const auto frame = requestFrame(proto::PlayerLiveCM, live.SerializeAsString())) send(*frame);
}

void CUdpClient::update(float seconds) {
    if (!socket_) return;
    elapsed_ = std::max(0.0F, elapsed_ + seconds);
    if (elapsed_ < KeepAliveSeconds) return;
    elapsed_ = 0;
    keepAlive();
}

void CUdpClient::udpReceiveThread() {
    constexpr int NoLimit = -1;
    constexpr int PauseAfterError = 10;  // milliseconds
    CByteBuffer received;
    std::array<char, LongestDatagram> datagram;
    std::array<pollfd, 2> waits{{{wakeUp_.get(), POLLIN, 0}, {socket_.get(), POLLIN, 0}}};
    while (poll(waits.data(), waits.size(), NoLimit) >= 0 || errno == EINTR) {
        if (waits[0].revents != 0) return;
        if (waits[1].revents == 0) continue;
        sockaddr_in sender{};
        socklen_t length = sizeof sender;
        const ssize_t size = recvfrom(socket_.get(), datagram.data(), datagram.size(), MSG_DONTWAIT,
                                      reinterpret_cast<sockaddr*>(&sender), &length);
        if (size < 0) poll(waits.data(), 1, PauseAfterError);  // a broken socket must not keep us running
        if (size <= 0 || sender.sin_port != server_.sin_port ||
            sender.sin_addr.s_addr != server_.sin_addr.s_addr)
            continue;
        engine::log("udp receive message, the size is %d ==>", static_cast<int>(size));
        MessageHandler::receive(received, datagram.data(), static_cast<unsigned int>(size));
        MessageHandler::parseBuffer(received, session_);
    }
}
