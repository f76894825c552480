#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

struct ChampionshipVSInfo;

class CArenaDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CArenaDoorMediator";
    CArenaDoorMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_ARENA_PLIST};  // of all screens of the arena
};

class CArenaQualifyingMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CArenaQualifyingMediator";
    CArenaQualifyingMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};

class CArenaChampionshipMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CArenaChampionshipMediator";
    CArenaChampionshipMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void showPairings(const ChampionshipVSInfo& info);
};
