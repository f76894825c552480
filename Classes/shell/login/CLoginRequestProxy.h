#pragma once

#include <string>

#include "core/mvc/Proxy.h"

struct AccountForm {
    std::string name, password;  // as typed
    std::string code;            // of the player who invited this one
};

struct NewPlayerForm {
    std::string gender;  // "0" a man, "1" a woman
    std::string name;
    std::string talent;  // "1" to "3"
    std::string avatar;  // a picture's name
};

class CLoginRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CLoginRequestProxy";
    CLoginRequestProxy() : Proxy(NAME) {}

    void doLoginReq(const AccountForm& form);
    void doRegisterReq(const AccountForm& form);
    // These two need an account that is logged in.
    void doAddPlayReq(const NewPlayerForm& form);
    void doSelectPlayerReq(const std::string& playerId);
};
