#pragma once

#include <string>

#include "core/mvc/Proxy.h"

enum class StaffList;

class CManageRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CManageRequestProxy";
    CManageRequestProxy() : Proxy(NAME) {}

    void doGetEnterpriseInfoReq();
    void doGetEnterpriseBusinessInfoReq();
    void doIntercourseReq(const std::string& npcId);
    void doCompaniesListedSendReq();
    void doCompaniesListedReq();
    void doGetTipMsgRequestReq();

    void doTacticsDailyManageReq();
    void doTacticsDailySetRecruitReq(const bool& recruit);
    void doTacticsDailyUpgradeReq();
    void doTacticsDailyChangePriceReq(const int& price);

    void doGetStrategyInfoReq(const int& tactic);
    void doSelectStrategyReq(const int& tactic);
    void doGetPosterInfoReq();
    void doGetPutInPosterReq();

    void doGetEmployeeListReq(const StaffList& list);
    void doGetEmployeeInfoReq(const std::string& playerId);
    void doEmployeeAddFriendReq(const std::string& playerId);
    void doExpelEmployeeReq(const std::string& playerId);
    void doGetEmployeeRecordReq();
};
