#pragma once

#include "core/modules/ModuleId.h"
#include "core/net/CNetManager.h"
#include "tests/support/GameTest.h"

// A player at the entrance of the leagues.
class LeagueGame : public GameTest {
  protected:
    void open(const std::string& player) {
        signIn(player);
        openPushChannel();
        start(ModuleId::League);
        settle();
    }
    void tapAndWait(const std::string& path) {
        tap(path);
        settle();
    }
};
