#include "core/net/MessageHandler.h"

#include <algorithm>
#include <memory>
#include <set>
#include <string_view>
#include <utility>

#include "core/net/CNetManager.h"
#include "core/net/Frames.h"
#include "core/net/MessageTypes.h"
#include "core/net/Trace.h"
#include "engine/base/Log.h"

namespace {

bool isKnown(const ReplyHeader& header) {
    return !messageType(header.id).name.empty();
}

// Damage in a body or a datagram leaves bytes that look like the start of a frame. They must not swallow the
// frames behind them.
bool startsAnew(CByteBuffer& leftover, const char* data, unsigned int length) {
    CByteBuffer fresh;
    fresh.append(data, length);
    auto header = readHeader(fresh);
    if (!header || !isKnown(*header)) return false;

    const auto waiting = readHeader(leftover);
    if (waiting && !isKnown(*waiting)) return true;

    while (header && isKnown(*header) && header->length <= fresh.unread()) {
        fresh.skip(header->length);
        if (fresh.unread() == 0) return true;
        header = readHeader(fresh);
    }
    return false;
}

void handOver(const ReplyHeader& header, const char* payload, CNetManager& session,
              const std::shared_ptr<void>& wait) {
    const MessageType& type = messageType(header.id);
    if (traceMessages) {
        engine::log("the response data method is %d", header.id);
        engine::log("the response data method is %d:%s", header.id, type.name.c_str());
    }
    auto wrapper = std::make_unique<MessageWrapper>();
    wrapper->id = header.id;
    if (type.prototype) {
        wrapper->name = type.name;
        wrapper->message.reset(type.prototype->New());
        // A message that lacks fields is handed on with what it has.
        static_cast<void>(wrapper->message->ParsePartialFromArray(payload, header.length));
    }
    if (header.order != 0) {
        session.receiveUdpMessage(header.order, std::move(wrapper));
    } else if (type.prototype) {
        wrapper->wait = wait;
        session.receiveMessage(std::move(wrapper));
    }
}

}  // namespace

void MessageHandler::receive(CByteBuffer& buffer, const char* data, unsigned int length) {
    if (buffer.size() > 0) {
        const bool anew = startsAnew(buffer, data, length);
        buffer.erase(anew ? buffer.size() : 0);
    }
    buffer.append(data, length);
}

// Frames of a newer server may be unknown, but they fill the body.
bool MessageHandler::isAnswer(const std::string& body) {
    if (body.empty()) return true;
    CByteBuffer bytes;
    bytes.append(body.data(),
                 static_cast<unsigned int>(std::min<std::size_t>(body.size(), ReplyHeader::Size)));
    if (const auto first = readHeader(bytes); !first || isKnown(*first)) return first.has_value();

    bytes.clear();
    bytes << body;
    while (bytes.unread() > 0) {
        const auto header = readHeader(bytes);
        if (!header) return false;
        if (isKnown(*header)) return true;
        if (header->length > bytes.unread()) return false;
        bytes.skip(header->length);
    }
    return true;
}

void MessageHandler::parseBuffer(CByteBuffer& buffer, CNetManager& session,
                                 const std::shared_ptr<void>& wait) {
    unsigned int parsed = 0;
    std::set<std::pair<int, std::string_view>> answers;  // a repeated one must not count twice
    while (buffer.unread() > 0) {
        const unsigned int held = buffer.unread();
        const auto header = readHeader(buffer);
        if (!header) {
            engine::log("the response data header length is less...");
            break;
        }
        if (buffer.unread() < header->length) {
            engine::log("the response data length is less, method: %d, length: %d, size: %u, order: %d",
                        header->id, header->length, held, header->order);
            break;
        }
        const std::string_view payload(buffer.next(), header->length);
        const bool mayRepeat = header->order != 0 || !messageType(header->id).answersRequest;
        if (mayRepeat || answers.emplace(header->id, payload).second)
            handOver(*header, buffer.next(), session, wait);
        buffer.skip(header->length);
        parsed += ReplyHeader::Size + header->length;
    }
    buffer.erase(parsed);
}
