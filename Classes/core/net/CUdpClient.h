#pragma once

#include <netinet/in.h>

#include <string>
#include <thread>

#include "core/net/CByteBuffer.h"
#include "engine/base/FileDescriptor.h"

class CNetManager;

// The datagrams exchanged with the game server: pushes come in, on a thread of their own; client messages,
// acknowledgements and the keep-alive go out.
class CUdpClient {
  public:
    explicit CUdpClient(CNetManager& session) : session_(session) {}
    ~CUdpClient() { close(); }
    CUdpClient(const CUdpClient&) = delete;
    CUdpClient& operator=(const CUdpClient&) = delete;

    // Opens the channel; false when the address is none or there is no socket. The channel must be closed.
    bool init(const std::string& address, int port, const std::string& playerId);
    // Returns when the receive thread has ended.
    void close();
    // Dropped while the channel is closed.
    void send(const CByteBuffer& frame);
    // Acknowledges a push.
    void receivedMsg(int protocol, int order);
    const std::string& getPlayerId() const { return playerId_; }
    void update(float seconds);

  private:
    void udpReceiveThread();
    void keepAlive();

    CNetManager& session_;
    std::string playerId_;
    sockaddr_in server_{};
    engine::FileDescriptor socket_;
    engine::FileDescriptor wakeUp_;
    std::thread receiver_;
    float elapsed_ = 0;
};
