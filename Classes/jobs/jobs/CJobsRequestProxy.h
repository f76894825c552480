#pragma once

#include <string>

#include "core/mvc/Proxy.h"

class CJobsRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CJobsRequestProxy";
    CJobsRequestProxy() : Proxy(NAME) {}

    void doGetPrivateCommpanyReq();
    void doGetMemberListReq();
    void doGetColleagueInfoReq(const std::string& playerId);
    void doColleagueAddFried(const std::string& playerId);
    void doGetSubmitResignationReq();
    void doWorkRequestReq(const std::string& status);
    void doGetWorkingDaysReq();
};
