#pragma once

#include "Company.pb.h"
#include "enterprise/manage/CompanyScreen.h"

// The operation decisions: the boss chooses one of the tactics, each with a panel of its own over the screen.
class CCompanyOperationDescisionLayer : public CompanyScreen {
  public:
    CCompanyOperationDescisionLayer(std::weak_ptr<feature::ScreenMediator> mediator, int tactic)
        : CompanyScreen(std::move(mediator)), current_(tactic) {}
    bool init() override;

    void showAdPanel(const proto::TacticsGetAdvertisementCountResponseData& offer);
    void showOtherPanel(const proto::TacticsInfoResponseData& strategy);
    void showSelectResult();
    void showPosterADResult();

  private:
    void onCickSelectTactics(int tactic);
    feature::Dialog openTactic(std::string_view confirmButton, std::function<void()> confirm);
    void onCickSubBackButton();

    void onCickConfirmOutADButton();
    void decide();
    void adopt();
    void offerLogic();
    void tacticChanged();

    int current_;  // the tactic in force
    int selected_ = 0;
    bool changed_ = false;  // since the screen was opened
    proto::TacticsGetAdvertisementCountResponseData posters_;
    feature::Dialog panel_;  // of the selected tactic
    std::weak_ptr<engine::Widget> confirmButton_;
};
