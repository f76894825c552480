#pragma once

#include <google/protobuf/message.h>
#include <json/json.h>

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace host {

// Makes messages from the few fields that somebody cares about. The other required fields are filled: first
// with what is usual for the type, then plausibly: numbers with 1, texts with the field's name, lists with
// two elements.
class MessageMaker {
  public:
    // A text "$name" stands for a value that is only known when the message is made, and
    // {"$name": {"1": "one", "": "many"}} for what is chosen by it.
    using Variables = std::function<Json::Value(const std::string& name)>;

    // What is usual for a type, such as "Player", wherever it appears.
    void setUsual(const std::string& type, const Json::Value& fields) { usual_[type] = fields; }
    Json::Value withUsual(const std::string& type, const Json::Value& given) const;

    // Null when there is no such message. Fields that can't be set are named in `problems`.
    std::unique_ptr<google::protobuf::Message> make(const std::string& name, const Json::Value& fields,
                                                    const Variables& variables,
                                                    std::vector<std::string>& problems) const;

  private:
    class Filling;
    std::map<std::string, Json::Value> usual_;
};

}  // namespace host
