#include "host/server/Armoury.h"

#include <google/protobuf/util/json_util.h>

#include "Armor.pb.h"

namespace host {
namespace {

void merge(Json::Value& record, const Json::Value& changes) {
    for (const auto& name : changes.getMemberNames()) {
        if (record[name].isObject() && changes[name].isObject())
            merge(record[name], changes[name]);
        else
            record[name] = changes[name];
    }
}

}  // namespace

void Armoury::keep(const google::protobuf::Message& reply) {
    const auto* message = dynamic_cast<const proto::ArmorEntityResponseData*>(&reply);
    if (!message || !message->IsInitialized()) return;
    google::protobuf::util::JsonPrintOptions options;
    options.preserve_proto_field_names = true;
    std::string text;
    if (google::protobuf::util::MessageToJsonString(message->armor(), &text, options).ok())
        Json::Reader().parse(text, robot_);
}

Json::Value Armoury::robotWith(const Json::Value& changes) const {
    Json::Value robot = robot_;
    if (changes.isObject()) merge(robot, changes);
    return robot;
}

Json::Value Armoury::weapon(const Json::Value& id) const {
    for (const char* module : {"magnetic", "strength", "electric"})
        if (robot_[module]["equipid"] == id) return robot_[module];
    return Json::objectValue;
}

}  // namespace host
