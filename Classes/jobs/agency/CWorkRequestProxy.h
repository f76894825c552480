#pragma once

#include <string>

#include "core/mvc/Proxy.h"

class CWorkRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CWorkRequestProxy";
    CWorkRequestProxy() : Proxy(NAME) {}

    void doGetCityRecruitInfo();
    void doGetMinRecruitInfo();
    void doGetEnterpriseInfo(const std::string& enterpriseId);
    void doJoinEnetrprise(const std::string& enterpriseId);
};
