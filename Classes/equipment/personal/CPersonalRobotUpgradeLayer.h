#pragma once

#include "equipment/personal/PersonalProxies.h"
#include "equipment/personal/PersonalScreen.h"
#include "equipment/personal/RobotRules.h"

// Where the robot rises a level: by its experience, or for diamonds by a quantum upgrade, which adds more.
class CPersonalRobotUpgradeLayer : public PersonalScreen {
  public:
    using PersonalScreen::PersonalScreen;
    bool init() override;
    void showUPResult();

  private:
    void choose(UpgradeType type);
    void showGains();
    void showGain(const std::string& name, int value, int gain);
    void upgrade();

    feature::Dialog info_;
    UpgradeType type_ = NormalUpgrade;
    const UpgradeGains normal_ = nextNormalUpgrade(robot());
    const UpgradeGains quantum_ = nextQuantumUpgrade(robot());
    const int level_ = robot().level;  // before the upgrade
};
