/*
 * Declares the mediator that opens the patrol and rescue screens and passes them replies and
 * results. It owns the one run that the screens of a rescue work on in turn.
 */
#pragma once

#include "combat/duplicate/RescueRun.h"
#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

namespace proto {
class PatrolAvengeResponseData;
}

class CDuplicateDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CDuplicateDoorMediator";
    CDuplicateDoorMediator();

  private:
    // The screens of a rescue share its run.
    void showRescue(const int& bought);
    void showInvitation(const std::vector<SquadMember>& friends);
    void showMap(const CoreMVC::Notification& notification);
    void showLeader();

    void patrolDecided(const PatrolFight& result);
    void rescueAccepted(const proto::PatrolAvengeResponseData& reply);
    void rescueDecided(const PatrolFight& result);

    // The pointer stays the same for the mediator's life; a new rescue overwrites the contents, so
    // screens that hold it see the change.
    const std::shared_ptr<RescueRun> run_ = std::make_shared<RescueRun>();
    feature::SheetGuard sheets_{Res::UI_SHEET_DUPLICATE_PLIST};
};
