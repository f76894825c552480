#pragma once

#include "core/mvc/Proxy.h"

struct FoundingOrder;

class CCompanyRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CCompanyRequestProxy";
    CCompanyRequestProxy() : Proxy(NAME) {}

    void doCompanySelectAreaReq(const int& area);
    void doComanySetUpReq(const FoundingOrder& order);
    void doCloseCompanyRequest();
};
