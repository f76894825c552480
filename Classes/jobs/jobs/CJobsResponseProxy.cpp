#include "jobs/jobs/CJobsResponseProxy.h"

#include "Company.pb.h"
#include "Work.pb.h"
#include "core/model/CPlayer.h"
#include "jobs/jobs/CJobsModuleFacade.h"

CJobsResponseProxy::CJobsResponseProxy() : ResponseProxy(NAME) {
    on(&CJobsResponseProxy::onGetPrivateEnterWorkInfo);
    relay<proto::GetColleagueListResponseData>(JobsNote::Colleagues);
    relay<proto::GetPlayerInfoResponseData>(JobsNote::ColleagueCard);
    relay<proto::WorkingResponseData>(JobsNote::WorkDone);
    relay<proto::JudgeWorkingResponseData>(JobsNote::JobJudged);
    expects<proto::GetEnterpriseInfoResponseData>();
    relay<proto::GetWorkConInfoResponseData>(JobsNote::WorkedDays);
}

// The store then holds this company alone.
void CJobsResponseProxy::onGetPrivateEnterWorkInfo(const proto::GetEnterpriseInfoByPidResponseData& reply) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    auto company = std::make_shared<CCorporate>();
    company->enterpriseName = reply.enterprisename();
    company->enterpriseDesc = reply.enterprisedesc();
    company->enterpriseLevel = std::to_string(reply.enterpriselevel());
    company->persons = std::to_string(reply.persons());
    company->dayAllPersons = std::to_string(reply.dayallpersons());
    company->shareCert = std::to_string(reply.sharecert());
    company->skillid = std::to_string(reply.skilllevel());
    company->skillValue = std::to_string(reply.skillvalue());
    DataSource::getInstance().removeAllCorporate();
    DataSource::getInstance().addCorporate(std::move(company), player->id);
    sendNotification(JobsNote::CompanyStored);
}
