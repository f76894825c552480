#include "core/net/CNetManager.h"

#include <cstdlib>
#include <utility>

#include "core/constants/Constants.h"
#include "core/constants/NetCode.h"
#include "core/net/Frames.h"
#include "core/net/Holds.h"
#include "core/net/MessageTypes.h"
#include "core/net/Trace.h"
#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "engine/services/HttpClient.h"
#include "engine/services/NotificationCenter.h"

namespace {

std::shared_ptr<CNetManager>& current() {
    static std::shared_ptr<CNetManager> session;
    return session;
}

void broadcast(MessageWrapper* wrapper) {
    if (traceMessages) engine::log("broadcast message is %s", wrapper->name.c_str());
    engine::NotificationCenter::instance().post(wrapper->name, wrapper);
}

}  // namespace

CNetManager::CNetManager() : http_(*this), udp_(*this) {
    messageType(0);  // builds the table before the first frame needs it
    engine::log("the CNetManager is initialized");
}

CNetManager::~CNetManager() {
    closeSocket();
    engine::log("the CNetManager is released");
}

CNetManager& CNetManager::getInstance() {
    auto& session = current();
    if (!session) {
        session.reset(new CNetManager());
        engine::Director::instance().addFrameListener(session, [](float seconds) {
            const auto alive = current();  // an observer may end the session
            alive->update(seconds);
        });
        // Also without an explicit end, the receive thread goes before what it uses.
        [[maybe_unused]] static const int registered = std::atexit(&CNetManager::shutdown);
    }
    return *session;
}

void CNetManager::shutdown() {
    current().reset();
}

void CNetManager::sendPostRequest(int messageId, const std::string& payload, int channel) {
    if (channel != Http && channel != Udp && channel != Background) return;
    const auto frame = requestFrame(messageId, payload);
    if (!frame) return;
    if (channel == Udp) {
        udp_.send(*frame);
        return;
    }
    http_.send(Constants::ServerUrl(), *frame, channel == Http ? holdWait() : nullptr);
}

void CNetManager::retryFailedRequests() {
    const auto wait = holdWait();  // of those who asked, until all are on their way again
    for (const CByteBuffer& frame : http_.takeFailedRequests()) retryConnect(frame);
}

void CNetManager::retryConnect(const CByteBuffer& frame) {
    // The dialog has taken the overlay away, though others may still wait.
    engine::NotificationCenter::instance().post(NetCode::G_NET_WAIT_OPEN);
    http_.send(Constants::ServerUrl(), frame, holdWait());
}

bool CNetManager::initSocket(const std::string& address, int port, const std::string& playerId) {
    closeSocket();
    return udp_.init(address, port, playerId);
}

void CNetManager::closeSocket() {
    udp_.close();
    pushes_.reset();
}

int CNetManager::getNowTime(NetTime kind) const {
    const auto& clock = GameClock::getInstance();
    if (traceMessages) engine::log("Net Time:%ld", static_cast<long>(clock.seconds()));
    return clock.now(kind);
}

bool CNetManager::busy() const {
    const std::lock_guard lock(httpMsgMutex_);
    return !httpMsgQueue_.empty() || pushes_.ready() || engine::HttpClient::instance().pending() > 0;
}

void CNetManager::update(float seconds) {
    GameClock::getInstance().advance(seconds);
    if (const auto push = pushes_.take()) broadcast(push.get());
    if (const auto reply = takeReply()) broadcast(reply.get());
    udp_.update(seconds);
}

std::unique_ptr<MessageWrapper> CNetManager::takeReply() {
    const std::lock_guard lock(httpMsgMutex_);
    if (httpMsgQueue_.empty()) return nullptr;
    auto reply = std::move(httpMsgQueue_.front());
    httpMsgQueue_.pop_front();
    return reply;
}

void CNetManager::receiveMessage(std::unique_ptr<MessageWrapper> reply) {
    const std::lock_guard lock(httpMsgMutex_);
    httpMsgQueue_.push_back(std::move(reply));
}

void CNetManager::receiveUdpMessage(int order, std::unique_ptr<MessageWrapper> push) {
    const int id = push->id;
    engine::log("udp client received msg: order(%d), protocol(%d), client_order(%d)", order, id,
                expectedPushOrder());
    const auto arrival = pushes_.add(order, std::move(push));
    // What isn't kept isn't confirmed either.
    if (arrival == PushQueue::Arrival::TooFarAhead) return;
    if (arrival == PushQueue::Arrival::Released) {
        engine::log("client has received the msg order: %d", order);
    }
    udp_.receivedMsg(id, order);
}
