#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

struct ChampionshipVSInfo;

class CArenaDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CArenaDoorMediator";
    CArenaDoorMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_ARENA_PLIST};  // of all screens of the arena
};

class CArenaQualifyingMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CArenaQualifyingMediator";
    CArenaQualifyingMediator();

  private:
    void challengeAccepted();
    void reportFight();
};

class CArenaChampionshipMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CArenaChampionshipMediator";
    CArenaChampionshipMediator();

  private:
    void showPairings(const ChampionshipVSInfo& info);
};
