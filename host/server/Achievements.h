#pragma once

#include <map>
#include <set>
#include <string>
#include <utility>

#include "host/server/Exchange.h"

namespace host {

// Remembers whose achievements have given their reward.
class Achievements {
  public:
    void see(const Request& request);
    // Brings a list of achievements up to date; other replies stay as they are.
    void update(google::protobuf::Message& reply) const;

  private:
    std::map<std::string, std::set<std::pair<int, int>>> rewarded_;  // types and ids, by player id
    std::string reader_;
};

}  // namespace host
