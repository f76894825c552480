#include "jobs/jobs/CJobsRequestProxy.h"

#include "Work.pb.h"
#include "core/feature/Requests.h"

void CJobsRequestProxy::doGetPrivateCommpanyReq() {
    feature::sendRequest<proto::GetEnterpriseInfoByPidRequestData>();
}

void CJobsRequestProxy::doGetMemberListReq() {
    feature::sendRequest<proto::GetColleagueListRequestData>();
}

void CJobsRequestProxy::doGetColleagueInfoReq(const std::string& playerId) {
    feature::sendRequest<proto::GetPlayerInfoRequestData>(
        [&](auto& request) { request.set_playerid2(playerId); });
}

void CJobsRequestProxy::doColleagueAddFried(const std::string& playerId) {
    feature::sendRequest<proto::AddFriendRequestData>([&](auto& request) { request.set_friendid(playerId); });
}

void CJobsRequestProxy::doGetSubmitResignationReq() {
    feature::sendRequest<proto::ResignRequestData>();
}

void CJobsRequestProxy::doWorkRequestReq(const std::string& status) {
    feature::sendRequest<proto::WorkingRequestData>([&](auto& request) { request.set_worktypeid(status); });
}

void CJobsRequestProxy::doGetWorkingDaysReq() {
    feature::sendRequest<proto::GetWorkConInfoRequestData>(feature::Channel::Background);
}
