#pragma once

#include "combat/raid/RaidRules.h"
#include "core/feature/PendingFight.h"
#include "core/feature/Screen.h"

// The companies of a district by their trades, and the raid on one of them.
class CProvocativeCompanyListLayer : public feature::Screen {
  public:
    CProvocativeCompanyListLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                 std::vector<RaidTarget> targets)
        : Screen(std::move(mediator)), targets_(std::move(targets)) {}
    bool init() override;

    void raidAccepted() { raid_.accepted(); }
    void receiveBattleInfo();
    void receiveBattleData(const RaidResult& result);

  private:
    void showTargets(int skillType);
    void raid(const std::string& id);

    feature::PendingFight raid_{*this};
    std::vector<RaidTarget> targets_;
};
