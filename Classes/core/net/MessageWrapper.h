#pragma once

#include <google/protobuf/message.h>

#include <memory>
#include <string>

// One parsed reply or push. Observers get it as the object of the notification `name`; it lives until the
// last of them returns.
struct MessageWrapper {
    std::unique_ptr<google::protobuf::Message> message;
    std::string name;  // the enumerator of the message id, such as "SelectPlayerResponse"
    int id = 0;
    std::shared_ptr<void> wait;  // the player's, for this answer; none in the background
};
