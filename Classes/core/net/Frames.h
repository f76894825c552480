#pragma once

#include <optional>
#include <string>

#include "core/net/CByteBuffer.h"

// What the client sends: message id, length, payload. None, with a log line, when the payload is longer than
// the length can say.
std::optional<CByteBuffer> requestFrame(int messageId, const std::string& payload);

// What comes before the payload in the frames that the server sends.
struct ReplyHeader {
    static constexpr unsigned int Size = 6;

    unsigned short id = 0;
    unsigned short order = 0;  // 0 for a reply, from 1 on for a push
    unsigned short length = 0;
};

// Takes the next header from the unread bytes; none when they are fewer than a header.
inline std::optional<ReplyHeader> readHeader(CByteBuffer& buffer) {
    if (buffer.unread() < ReplyHeader::Size) return {};
    ReplyHeader header;
    buffer >> header.id >> header.order >> header.length;
    return header;
}
