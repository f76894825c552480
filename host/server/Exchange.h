#pragma once

#include <google/protobuf/message.h>

#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace host {

// A message that a client sent, or a call of one of the server's other addresses.
struct Request {
    int id = -1;                                               // -1 for an address
    std::string name;                                          // "SelectPlayerRequest", or "/vx/login"
    std::string bytes;                                         // the whole frame, or the body
    bool udp = false;                                          // came as a datagram
    std::shared_ptr<const google::protobuf::Message> message;  // null for an address and for unknown ids

    // The message as a T; an empty one when it is something else.
    template <class T>
    const T& as() const {
        const auto* wanted = dynamic_cast<const T*>(message.get());
        return wanted ? *wanted : T::default_instance();
    }
};

// A message for the client: either complete, or given by the fields that matter, as JSON; the server fills in
// the other required fields.
class Reply {
  public:
    Reply(std::string name, std::string json = "{}") : name_(std::move(name)), json_(std::move(json)) {}
    Reply(const google::protobuf::Message& message);

    const std::string& name() const { return name_; }  // "SelectPlayerResponse"
    const std::string& json() const { return json_; }
    const google::protobuf::Message* message() const { return message_.get(); }

  private:
    std::string name_, json_;
    std::shared_ptr<const google::protobuf::Message> message_;
};

// What a request gets. Messages whose names end in SM are pushed, the others are the body of the reply.
struct Answer {
    Answer(std::vector<Reply> replies) : replies(std::move(replies)) {}
    Answer(Reply reply) : replies{std::move(reply)} {}
    Answer(const google::protobuf::Message& message) : replies{Reply(message)} {}
    std::vector<Reply> replies;
};

using AnswerFunction = std::function<Answer(const Request&)>;

}  // namespace host
