#include "host/server/PushChannel.h"

#include <sys/socket.h>

#include <algorithm>

#include "Common.pb.h"
#include "engine/base/Log.h"
#include "host/server/Wire.h"

namespace host {
namespace {

constexpr std::size_t LargestDatagram = 1024;  // what a client reads
constexpr std::size_t MostWaiting = 1000;

bool same(const sockaddr_in& a, const sockaddr_in& b) {
    return a.sin_port == b.sin_port && a.sin_addr.s_addr == b.sin_addr.s_addr;
}

}  // namespace

std::optional<Request> PushChannel::receive() {
    char bytes[65536];
    sockaddr_in sender{};
    socklen_t length = sizeof sender;
    const auto count =
        recvfrom(socket_.get(), bytes, sizeof bytes, 0, reinterpret_cast<sockaddr*>(&sender), &length);
    if (count < 0) return {};
    Request request = wire::parse(std::string(bytes, count));
    request.udp = true;
    if (request.name == "PlayerLiveCM") clientIsAlive(sender, request.as<proto::PlayerLiveCMData>().order());
    if (request.name == "PlayerReceivedCM") {
        const auto& receipt = request.as<proto::PlayerReceivedCMData>();
        acknowledged(receipt.protocol(), receipt.order());
    }
    if (request.name == "LogoutCM") client_.reset();
    return request;
}

void PushChannel::clientIsAlive(const sockaddr_in& address, int expectedOrder) {
    const bool isNew = !client_ || !same(*client_, address);
    client_ = address;
    if (isNew) {
        nextOrder_ = expectedOrder;
        for (auto& push : waiting_) push.order = 0;
    }
    for (auto& push : waiting_) send(push);
}

void PushChannel::acknowledged(int protocol, int order) {
    waiting_.remove_if(
        [&](const Push& push) { return push.order == order && wire::idOf(push.name) == protocol; });
}

void PushChannel::push(const std::string& name, const google::protobuf::Message& message) {
    if (waiting_.size() >= MostWaiting) {
        engine::log("Development server: %s is dropped, %zu pushes wait for the client",
                    waiting_.front().name.c_str(), MostWaiting);
        waiting_.pop_front();
    }
    std::shared_ptr<google::protobuf::Message> copy(message.New());
    copy->CopyFrom(message);
    waiting_.push_back({0, name, copy, {}});
    if (client_) send(waiting_.back());
}

void PushChannel::send(Push& push) {
    if (push.order == 0) push.order = nextOrder_++;
    push.sent = Clock::now();
    sendBytes(wire::frame(push.name, push.order, *push.message));
}

void PushChannel::pushAs(int order, const std::string& name, const google::protobuf::Message& message) {
    if (client_) sendBytes(wire::frame(name, order, message));
}

void PushChannel::sendBytes(const std::string& bytes) {
    for (std::size_t at = 0; at < bytes.size(); at += LargestDatagram)
        sendto(socket_.get(), bytes.data() + at, std::min(LargestDatagram, bytes.size() - at), MSG_NOSIGNAL,
               reinterpret_cast<const sockaddr*>(&*client_), sizeof *client_);
}

bool PushChannel::busy() const {
    // A client that is gone acknowledges nothing.
    const auto recently = Clock::now() - std::chrono::seconds(1);
    return client_ && std::any_of(waiting_.begin(), waiting_.end(),
                                  [&](const Push& push) { return push.order > 0 && push.sent > recently; });
}

}  // namespace host
