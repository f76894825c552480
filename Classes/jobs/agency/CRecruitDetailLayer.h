#pragma once

#include "core/feature/Screen.h"
#include "jobs/agency/JobOffers.h"

namespace proto {
class GetEnterpriseInfoResponseData;
}

// The offers behind one of the agency's doors: those of the city in one list, those of private companies
// under six types of skill. Here the player learns more of an enterprise, and joins it.
class CRecruitDetailLayer : public feature::Screen {
  public:
    CRecruitDetailLayer(std::weak_ptr<feature::ScreenMediator> mediator, std::vector<JobInfo> offers)
        : Screen(std::move(mediator)), offers_(std::move(offers)) {}
    bool init() override;

    void showEnterpriseInfo(const proto::GetEnterpriseInfoResponseData& enterprise);
    void showJoinResult();

  private:
    void showOffers(const std::vector<JobInfo>& offers);
    void showType(int type);
    void showEnterprise(const JobInfo& offer);
    void askToJoin(const JobInfo& offer);
    feature::Dialog openCard(const std::string& layout);
    void join();

    const std::vector<JobInfo> offers_;
    JobInfo selected_;
};
