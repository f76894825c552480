#pragma once

#include <map>
#include <set>
#include <string>

#include "Common.pb.h"
#include "host/server/Exchange.h"

namespace host {

// Remembers whose requests to be friends each player answered, and which friends went.
class Friends {
  public:
    void see(const Request& request);
    // Brings a list of friends or of requests up to date; other replies stay as they are.
    void update(google::protobuf::Message& reply);

  private:
    struct Circle {
        std::set<std::string> answered, accepted, deleted;  // player ids
    };
    std::map<std::string, Circle> circles_;                 // by player id
    std::map<std::string, proto::OtherPlayer> applicants_;  // all that were listed, by player id
    std::string reader_;
};

}  // namespace host
