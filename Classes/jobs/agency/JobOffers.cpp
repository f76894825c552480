#include "jobs/agency/JobOffers.h"

#include "Work.pb.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"

namespace {

// What both kinds of offers have.
template <class Offer>
JobInfo jobOffer(const Offer& offer, const QVJson& skills) {
    const QVJson skill = skills.getSubDictionary(offer.skillid());
    JobInfo job;
    job.id = offer.id();
    job.post = skill.getItemStringValue("name");
    job.skillType = skill.getItemIntValue("type");
    job.salary = offer.salary();
    return job;
}

}  // namespace

std::vector<JobInfo> jobOffers(const proto::CityWorkRecruitResponseData& reply, const QVJson& skills) {
    std::vector<JobInfo> jobs;
    for (const proto::CityRecruitList& offer : reply.recruitlist()) {
        JobInfo& job = jobs.emplace_back(jobOffer(offer, skills));
        job.name = feature::languageText("CITY_ENTERPRISE_" + offer.id());
    }
    return jobs;
}

std::vector<JobInfo> jobOffers(const proto::WorkRecruitResponseData& reply, const QVJson& skills) {
    std::vector<JobInfo> jobs;
    for (const proto::RecruitList& offer : reply.recruitlist()) {
        JobInfo& job = jobs.emplace_back(jobOffer(offer, skills));
        job.name = offer.name();
        job.lastQuarters = offer.lastquarters();
        job.bossName = offer.bossname();
    }
    return jobs;
}

std::string joinObstacle(const CPlayer& player, const std::string& enterpriseId) {
    constexpr int LevelForPrivateWork = 4;
    if (player.area == 0) return "ERROR_1136";
    if (player.hasWork()) return "ERROR_1042";
    if (feature::isPrivateEnterprise(enterpriseId) && player.level < LevelForPrivateWork) return "ERROR_1030";
    return {};
}
