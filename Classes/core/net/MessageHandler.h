#pragma once

#include <memory>
#include <string>

class CByteBuffer;
class CNetManager;

// Turns received bytes into messages.
class MessageHandler {
  public:
    // Adds what one HTTP body or datagram brought. Bytes that wait for the rest of their frame are given up
    // when the new ones show that the rest isn't coming.
    static void receive(CByteBuffer& buffer, const char* data, unsigned int length);
    // False for a body that holds something else than frames. An empty one is an answer, too.
    static bool isAnswer(const std::string& body);
    // Takes every whole frame out of the buffer and hands its message to the session. Each reply holds the
    // wait, if any, until its observers have heard it.
    static void parseBuffer(CByteBuffer& buffer, CNetManager& session,
                            const std::shared_ptr<void>& wait = nullptr);
};
