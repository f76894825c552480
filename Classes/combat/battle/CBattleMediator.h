#pragma once

#include "core/feature/ScreenMediator.h"

// Shows any module's fights, and the screen where the robot is prepared for them. Lives in the module of what
// all screens share.
class CBattleMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CBattleMediator";
    CBattleMediator();

  private:
    void showSetBattle(const CoreMVC::Notification& request);
    void paid();
};

// Notifications within the module.
namespace BattleNote {
enum { SaveEnergy = 1000 };  // body: BattleEnergy
}
