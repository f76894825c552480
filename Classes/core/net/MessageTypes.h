#pragma once

#include <google/protobuf/message.h>

#include <string>

struct MessageType {
    std::string name;  // the enumerator of the id; empty for an id that the game doesn't know
    const google::protobuf::Message* prototype = nullptr;  // null when no message belongs to the id
    bool answersRequest = false;                           // and not just a change that the server tells
};

// The name and the message that belong to a message id. Safe from every thread.
const MessageType& messageType(int id);
