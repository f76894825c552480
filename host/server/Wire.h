#pragma once

#include <google/protobuf/message.h>

#include <memory>
#include <string>

#include "host/server/Exchange.h"

// The messages by their names, and the frames that carry them.
namespace host::wire {

std::string nameOf(int id);         // "LoginRequest"; empty for an unknown id
int idOf(const std::string& name);  // -1 for an unknown name
std::unique_ptr<google::protobuf::Message> make(
    const std::string& name);  // null when there is no such message

// A frame of a client: id, length and payload. Its name is empty when the frame is damaged or of an unknown
// id.
Request parse(const std::string& frame);
// A frame of the server; pushes have an order of 1 and up.
std::string frame(const std::string& name, int order, const google::protobuf::Message& message);

}  // namespace host::wire
