/*
 * Declares the receiver that passes the server's answer about a loan on as a notification within
 * the bank.
 */
#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetLoanExpireResponseData;
}

class CFinacialResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CFinacialResponseProxy";
    CFinacialResponseProxy();

  private:
    void onGetLoanExpireRes(const proto::GetLoanExpireResponseData& reply);
};
