/*
 * Declares the mediators for the casino's screens. The module's start command registers all of
 * them together, whichever screen comes first.
 */
#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// The entrance. It also hands over to the module where coins are bought and prizes chosen.
class CCasinoDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCasinoDoorMediator";
    CCasinoDoorMediator();

  private:
    void visitExchange(const CoreMVC::Notification& reason);
    // The entrance's mediator is registered at each start of the module, so the guard is in place
    // even when the casino opens directly on a game.
    feature::SheetGuard sheets_{Res::UI_SHEET_CASINO_PLIST, Res::UI_SHEET_ESCAPE_PLIST};  // of all games
};

class CCowRunGameMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCowRunGameMediator";
    CCowRunGameMediator();
};

class CFishingMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CFishingMediator";
    CFishingMediator();
};

// Looks after the escape game's entry and the paid start; CEscapeGameMediator has the screen where
// it is played.
class CEscapeGameMainMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CEscapeGameMainMediator";
    CEscapeGameMainMediator();
};

class CEscapeGameMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CEscapeGameMediator";
    CEscapeGameMediator();
};
