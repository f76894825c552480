#pragma once

#include <deque>
#include <memory>
#include <mutex>
#include <string>

#include "core/data/GameClock.h"
#include "core/net/CHttpClient.h"
#include "core/net/CUdpClient.h"
#include "core/net/MessageWrapper.h"
#include "core/net/PushQueue.h"

// The one session with the game server. Requests and client messages go out through it. Each reply and each
// push is posted on the notification centre under its message's name, with the MessageWrapper as the object:
// at most one reply and one push a frame, on the main thread.
class CNetManager : public std::enable_shared_from_this<CNetManager> {
  public:
    using NetTime = GameClock::NetTime;
    using enum GameClock::NetTime;
    enum Channel { Http = 0, Udp = 1, Background = 2 };

    // The session, built on first use.
    static CNetManager& getInstance();
    // Ends the session and its thread; a later getInstance() starts a new one.
    static void shutdown();
    ~CNetManager();

    // Channel 0 asks for a reply, for which the player waits; channel 1 sends a client message; channel 2
    // asks while the player goes on.
    void sendPostRequest(int messageId, const std::string& payload, int channel);
    // Sends all requests again that have failed, in their order.
    void retryFailedRequests();

    // Opens the channel for pushes; one that is open is closed first. False when it can't be opened.
    bool initSocket(const std::string& address, int port, const std::string& playerId);
    void closeSocket();
    const std::string& getPlayerId() const { return udp_.getPlayerId(); }

    // The game's clock, in the device's time zone.
    int getNowTime(NetTime kind) const;

    // Whether anything is under way: an HTTP exchange, or a message that waits for its frame.
    bool busy() const;

    // One frame; the director calls it.
    void update(float seconds);

    // The transports hand in what they parsed, from any thread.
    void receiveMessage(std::unique_ptr<MessageWrapper> reply);
    void receiveUdpMessage(int order, std::unique_ptr<MessageWrapper> push);
    int expectedPushOrder() const { return pushes_.expectedOrder(); }

  private:
    CNetManager();
    void retryConnect(const CByteBuffer& frame);
    std::unique_ptr<MessageWrapper> takeReply();

    mutable std::mutex httpMsgMutex_;
    std::deque<std::unique_ptr<MessageWrapper>> httpMsgQueue_;
    PushQueue pushes_;
    CHttpClient http_;
    CUdpClient udp_;  // last: its thread ends before anything it uses goes
};
