#include "core/net/Frames.h"

#include <limits>

#include "engine/base/Log.h"

std::optional<CByteBuffer> requestFrame(int messageId, const std::string& payload) {
    if (payload.size() > std::numeric_limits<unsigned short>::max()) {
        engine::log("message %d is not sent: %zu bytes don't fit a frame", messageId, payload.size());
        return {};
    }
    CByteBuffer frame;
    frame << static_cast<unsigned short>(messageId) << static_cast<unsigned short>(payload.size()) << payload;
    return frame;
}
