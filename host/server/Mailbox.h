#pragma once

#include <map>
#include <set>
#include <string>

#include "host/server/Exchange.h"

namespace host {

// Remembers what each player did with the mails, which are the same for all.
class Mailbox {
  public:
    void see(const Request& request);
    // Brings a list of mails up to date; other replies stay as they are.
    void update(google::protobuf::Message& reply) const;

  private:
    struct Marks {
        std::set<std::string> read, emptied, deleted;  // mail ids
    };
    std::map<std::string, Marks> marks_;  // by player id
    std::string reader_;
};

}  // namespace host
