/*
 * Declares the screen that CCityWorkMediator lays over a workplace. The mediator creates it, links
 * it and then asks for the days already worked, and that answer arrives in onGetWorkedDay. The
 * result of the day's work comes later through workComplated, so the screen has to stay open until
 * then.
 */
#pragma once

#include "core/feature/Handover.h"
#include "core/feature/Screen.h"
#include "core/feature/StatusList.h"
#include "jobs/jobs/WorkRules.h"

namespace proto {
class GetWorkConInfoResponseData;
class WorkingResponseData;
}  // namespace proto

// The choice of how to work today.
class CWorkSelectStatusLayer : public feature::Screen {
  public:
    CWorkSelectStatusLayer(std::weak_ptr<feature::ScreenMediator> mediator, int skillType)
        : Screen(std::move(mediator)), skillType_(skillType) {}
    bool init() override;

    void onGetWorkedDay(const proto::GetWorkConInfoResponseData& days);
    void workComplated(const proto::WorkingResponseData& result);

  private:
    feature::Dialog openDialog(const std::string& layout);
    void closeDialog();

    void choose(int id, bool buy);
    void buy(int id);
    void showTooFewPoints();
    void showTooWeak(bool buy);
    void showPrice();
    void showDays();
    void work();
    void confirmWork();
    // Where the player can refill the attribute.
    void goToDistrict(feature::Refill attribute);

    // Fixed when the screen is created: WorkDoor hands over the skill type of its own job.
    const int skillType_;
    std::vector<WorkStatus> statuses_;
    feature::StatusList list_;
    WorkStatus chosen_;
    WorkRun run_;
};
