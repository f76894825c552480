#include "core/feature/Requests.h"

#include "Protocol.pb.h"
#include "engine/base/Log.h"

namespace feature {

int messageId(const google::protobuf::Descriptor& type) {
    std::string name = type.name();
    if (name.ends_with("Data")) name.resize(name.size() - 4);
    proto::MessageHandler id{};
    if (!proto::MessageHandler_Parse(name, &id)) engine::assertion("no message id for " + type.full_name());
    return id;
}

}  // namespace feature
