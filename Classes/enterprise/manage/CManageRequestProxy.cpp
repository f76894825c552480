#include "enterprise/manage/CManageRequestProxy.h"

#include "Company.pb.h"
#include "SocialIntercourse.pb.h"
#include "Work.pb.h"
#include "core/feature/Requests.h"
#include "enterprise/manage/CManageModuleFacade.h"

using feature::sendRequest;

void CManageRequestProxy::doGetEnterpriseInfoReq() {
    sendRequest<proto::GetEnterpriseInfoBossRequestData>();
}

void CManageRequestProxy::doGetEnterpriseBusinessInfoReq() {
    sendRequest<proto::GetEnterpriseBusinessInfoRequestData>();
}

void CManageRequestProxy::doIntercourseReq(const std::string& npcId) {
    sendRequest<proto::SocialIntercourseRequestData>([&](auto& request) {
        constexpr const char* CoffeeAtTheOffice = "14";
        request.set_npcid(npcId);
        request.set_eventid(CoffeeAtTheOffice);
    });
}

void CManageRequestProxy::doCompaniesListedSendReq() {
    sendRequest<proto::CompaniesListedSendRequestData>();
}

void CManageRequestProxy::doCompaniesListedReq() {
    sendRequest<proto::CompaniesListedRequestData>();
}

void CManageRequestProxy::doGetTipMsgRequestReq() {
    sendRequest<proto::GetTipMsgRequestData>([](auto& request) { request.set_type("1"); });
}

void CManageRequestProxy::doTacticsDailyManageReq() {
    sendRequest<proto::TacticsDailyManageRequestData>();
}

void CManageRequestProxy::doTacticsDailySetRecruitReq(const bool& recruit) {
    sendRequest<proto::TacticsDailySetRecruitRequestData>(
        [&](auto& request) { request.set_type(recruit ? "1" : "0"); });
}

void CManageRequestProxy::doTacticsDailyUpgradeReq() {
    sendRequest<proto::TacticsDailyUpgradeRequestData>();
}

void CManageRequestProxy::doTacticsDailyChangePriceReq(const int& price) {
    sendRequest<proto::TacticsDailyChangePriceRequestData>(
        [&](auto& request) { request.set_price(std::to_string(price)); });
}

void CManageRequestProxy::doGetStrategyInfoReq(const int& tactic) {
    sendRequest<proto::TacticsInfoRequestData>(
        [&](auto& request) { request.set_tactics(std::to_string(tactic)); });
}

void CManageRequestProxy::doSelectStrategyReq(const int& tactic) {
    sendRequest<proto::TacticsSettingRequestData>(
        [&](auto& request) { request.set_tactics(std::to_string(tactic)); });
}

void CManageRequestProxy::doGetPosterInfoReq() {
    sendRequest<proto::TacticsGetAdvertisementCountRequestData>();
}

void CManageRequestProxy::doGetPutInPosterReq() {
    sendRequest<proto::TacticsAdvertisementRequestData>([](auto& request) { request.set_type("1"); });
}

void CManageRequestProxy::doGetEmployeeListReq(const StaffList& list) {
    sendRequest<proto::GetEmployeeListRequestData>([&](auto& request) {
        request.set_command(static_cast<int>(list));
        request.set_commandtype(static_cast<int>(list));
    });
}

void CManageRequestProxy::doGetEmployeeInfoReq(const std::string& playerId) {
    sendRequest<proto::GetPlayerInfoRequestData>([&](auto& request) { request.set_playerid2(playerId); });
}

void CManageRequestProxy::doEmployeeAddFriendReq(const std::string& playerId) {
    sendRequest<proto::AddFriendRequestData>([&](auto& request) { request.set_friendid(playerId); });
}

void CManageRequestProxy::doExpelEmployeeReq(const std::string& playerId) {
    sendRequest<proto::ExpelEmployeeRequestData>([&](auto& request) { request.set_employeeid(playerId); });
}

void CManageRequestProxy::doGetEmployeeRecordReq() {
    sendRequest<proto::GetStaffRecordRequestData>(
        [](auto& request) { request.set_enterpriseid(DataSource::getInstance().getPlayer()->enterprise); });
}
