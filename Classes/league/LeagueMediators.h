#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"
#include "league/LeagueRecords.h"

class CLeagueDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CLeagueDoorMediator";
    CLeagueDoorMediator();
    // As the server told it last.
    const LeagueInfo& leagues() const { return leagues_; }

  private:
    LeagueInfo leagues_;
    feature::SheetGuard sheets_{Res::UI_SHEET_LEAGUE_PLIST};  // of all screens of the module
};

struct CLeagueSelectJoinMediator : feature::ScreenMediator {
    inline static const std::string NAME = "CLeagueSelectJoinMediator";
    CLeagueSelectJoinMediator();
};

struct CLeagueEnterLeagueMediator : feature::ScreenMediator {
    inline static const std::string NAME = "CLeagueEnterLeagueMediator";
    CLeagueEnterLeagueMediator();
};

struct CLeagueConsignmentMarketMediator : feature::ScreenMediator {
    inline static const std::string NAME = "CLeagueConsignmentMarketMediator";
    CLeagueConsignmentMarketMediator();
};

struct CLeagueWarehouseMediator : feature::ScreenMediator {
    inline static const std::string NAME = "CLeagueWarehouseMediator";
    CLeagueWarehouseMediator();
};

struct CLeagueSocietiesFightingMediator : feature::ScreenMediator {
    inline static const std::string NAME = "CLeagueSocietiesFightingMediator";
    CLeagueSocietiesFightingMediator();

  private:
    // Shows a fight of two leagues, which the reply lists.
    template <class Reply, class Fight>
    void opensFight(int notification);
};
