#pragma once

#include <string>

namespace proto {
class User;
}

// The account that is logged in. It holds the session's token, which the server renews with its replies.
class CUser {
  public:
    explicit CUser(const proto::User& message);
    ~CUser();
    CUser(const CUser&) = delete;
    CUser& operator=(const CUser&) = delete;

    const std::string& getToken() const { return token_; }
    // An empty token is no token: the one in use stays.
    void setToken(const std::string& token);

    const std::string id;
    const std::string name;
    const std::string inviteCode;

  private:
    std::string token_;
};
