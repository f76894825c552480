#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class LoginResponseData;
class RegisterResponseData;
class SelectPlayerResponseData;
}  // namespace proto

class CLoginResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CLoginResponseProxy";
    CLoginResponseProxy();

  private:
    void onRegisterRes(const proto::RegisterResponseData& reply);
    void onLoginRes(const proto::LoginResponseData& reply);
    void onSelectPlayerRes(const proto::SelectPlayerResponseData& reply);
};
