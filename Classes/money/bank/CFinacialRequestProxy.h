/*
 * Declares the sender of the bank's requests, which the module's commands call, some with a value
 * from the notification's body.
 */
#pragma once

#include <string>

#include "core/mvc/Proxy.h"

class CFinacialRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CFinacialRequestProxy";
    CFinacialRequestProxy() : Proxy(NAME) {}

    void doDrawMoneyReq(const int& gold);
    void doSaveMoneyReq(const int& gold);
    void doLoanReq(const int& credit);
    void doRefundReq();
    void doSGetLoanExpireReq();
};
