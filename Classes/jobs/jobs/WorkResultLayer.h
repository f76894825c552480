#pragma once

#include <deque>

#include "Work.pb.h"
#include "core/feature/Screen.h"
#include "jobs/jobs/WorkRules.h"

// What a day's work brought: pages that follow each other at a touch and lead home.
class WorkResultLayer : public feature::Screen {
  public:
    WorkResultLayer(proto::WorkingResponseData result, WorkStatus status, WorkRun run, int skillType);
    bool init() override;

  private:
    void showNextPage();
    // False when there is nothing to tell.
    bool showPage(ResultPage page);
    bool showEvent();
    bool showGains();
    bool showPresent();
    bool showGovernmentCredit();
    feature::Dialog openPage(const std::string& layout);

    const proto::WorkingResponseData result_;
    const WorkStatus status_;
    const int skillType_;
    std::deque<ResultPage> pages_;
};
