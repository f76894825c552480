#pragma once

#include "core/feature/Screen.h"
#include "league/LeagueRecords.h"
#include "league/association/Associations.h"

namespace engine {
class PageView;
}

// The leagues to join or to change to, a page for each.
class CLeagueSelectJoinLayer : public feature::Screen {
  public:
    enum class Mode { Join, Change };
    CLeagueSelectJoinLayer(std::weak_ptr<feature::ScreenMediator> mediator, Mode mode, LeagueInfo info)
        : Screen(std::move(mediator)), mode_(mode), info_(std::move(info)) {}
    bool init() override;

    void joinLeagueSuccessDialog();

  private:
    void addPage(const Association& league);
    void showPageNumber();
    void turnPage(int by);
    void join(const Association& league);

    const Mode mode_;
    const LeagueInfo info_;
    Association chosen_;
    std::shared_ptr<engine::PageView> pages_;
};
