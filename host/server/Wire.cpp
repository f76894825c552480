#include "host/server/Wire.h"

#include "Data.pb.h"
#include "Protocol.pb.h"
#include "engine/base/Log.h"

namespace host {

Reply::Reply(const google::protobuf::Message& message) {
    auto copy = std::shared_ptr<google::protobuf::Message>(message.New());
    copy->CopyFrom(message);
    message_ = copy;
    name_ = message.GetDescriptor()->name();
    if (name_.ends_with("Data")) name_.resize(name_.size() - 4);
}

namespace wire {
namespace {

constexpr std::size_t RequestHeader = 4;
constexpr std::size_t LongestPayload = 0xffff;

int number(const std::string& bytes, std::size_t at) {
    return static_cast<unsigned char>(bytes[at]) << 8 | static_cast<unsigned char>(bytes[at + 1]);
}

void append(std::string& bytes, std::size_t number) {
    bytes += static_cast<char>(number >> 8 & 0xff);
    bytes += static_cast<char>(number & 0xff);
}

}  // namespace

std::string nameOf(int id) {
    const auto* value = proto::MessageHandler_descriptor()->FindValueByNumber(id);
    return value ? value->name() : std::string();
}

int idOf(const std::string& name) {
    const auto* value = proto::MessageHandler_descriptor()->FindValueByName(name);
    return value ? value->number() : -1;
}

std::unique_ptr<google::protobuf::Message> make(const std::string& name) {
    const auto* type =
        google::protobuf::DescriptorPool::generated_pool()->FindMessageTypeByName("proto." + name + "Data");
    const auto* prototype =
        type ? google::protobuf::MessageFactory::generated_factory()->GetPrototype(type) : nullptr;
    return std::unique_ptr<google::protobuf::Message>(prototype ? prototype->New() : nullptr);
}

Request parse(const std::string& frame) {
    Request request;
    request.bytes = frame;
    if (frame.size() < RequestHeader || frame.size() != RequestHeader + number(frame, 2)) return request;
    request.id = number(frame, 0);
    auto message = make(nameOf(request.id));
    if (!message) return request;
    if (!message->ParsePartialFromString(frame.substr(RequestHeader))) return request;
    request.name = nameOf(request.id);
    request.message = std::move(message);
    return request;
}

std::string frame(const std::string& name, int order, const google::protobuf::Message& message) {
    const std::string payload = message.SerializePartialAsString();
    if (payload.size() > LongestPayload)
        engine::log("Development server: %s is cut, its %zu bytes are more than a frame can hold",
                    name.c_str(), payload.size());
    std::string bytes;
    append(bytes, idOf(name));
    append(bytes, order);
    append(bytes, payload.size());
    return bytes + payload;
}

}  // namespace wire
}  // namespace host
