#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

namespace engine {
class Node;
}
namespace proto {
class JudgeWorkingResponseData;
class WorkingResponseData;
}  // namespace proto

// The workplace in a city enterprise, and the choice of how to work, wherever the player works.
class CCityWorkMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCityWorkMediator";
    CCityWorkMediator();

    // Opens the choice over a workplace, unless the player has worked today.
    void beginWork(engine::Node& workplace, int skillType);

  private:
    void workDone(const proto::WorkingResponseData& result);
};

// The workplace in another player's company.
class CPrivateEnterWorkMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CPrivateEnterWorkMediator";
    CPrivateEnterWorkMediator();
};

class CMembersListMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMembersListMediator";
    CMembersListMediator();
};

// The entrances, and what ends a job.
class CWorkCompanyDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CWorkCompanyDoorMediator";
    CWorkCompanyDoorMediator();
    void onRemove() override;

  private:
    void judged(const proto::JudgeWorkingResponseData& judgement);
    feature::SheetGuard sheets_{Res::UI_SHEET_JOBS_PLIST, Res::UI_SHEET_SKILL_PLIST};
};
