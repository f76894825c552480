#include "core/net/MessageTypes.h"

#include <vector>

#include "Protocol.pb.h"

namespace {

using Table = std::vector<MessageType>;

// Looking a type up by its name takes longer than parsing a small message, so it is done once for all ids.
Table buildTable() {
    Table table(proto::MessageHandler_MAX + 1);
    const auto* pool = google::protobuf::DescriptorPool::generated_pool();
    auto* factory = google::protobuf::MessageFactory::generated_factory();
    const auto* ids = proto::MessageHandler_descriptor();
    for (int i = 0; i < ids->value_count(); ++i) {
        const auto* id = ids->value(i);
        const auto* type = pool->FindMessageTypeByName("proto." + id->name() + "Data");
        // Each answer renews the session's token.
        table[id->number()] = {id->name(), type ? factory->GetPrototype(type) : nullptr,
                               type && type->FindFieldByName("token")};
    }
    return table;
}

}  // namespace

const MessageType& messageType(int id) {
    static const Table table = buildTable();
    static const MessageType unknown;
    return id >= 0 && id < static_cast<int>(table.size()) ? table[id] : unknown;
}
