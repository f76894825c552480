#pragma once

#include <json/json.h>

#include <map>
#include <string>

#include "host/server/Exchange.h"

namespace host {

// Remembers which characters the accounts created, so that a later login finds them, and what has changed in
// them since. Any account and any password is welcome. The account "resident" has a character from the start,
// who knows the city already.
class Accounts {
  public:
    Accounts();
    // Notices logins, registrations, new characters, how far their tutorial is and what they save.
    void see(const Request& request);
    // Keeps what an answer says to have changed in a character.
    void keep(const google::protobuf::Message& reply);

    Json::Value user() const;     // the account of the last login
    Json::Value players() const;  // its characters, as a login lists them
    Json::Value player() const;   // the character of the last request, as far as it is known
    Json::Value funds() const;    // that one's gold and savings, as an update of its attributes

  private:
    struct Character {
        std::string account;
        Json::Value fields;
    };
    void save(int gold);  // less than 0: back from the bank

    std::string account_ = "guest";
    std::string player_;
    std::map<std::string, Character> characters_;  // by player id
};

}  // namespace host
