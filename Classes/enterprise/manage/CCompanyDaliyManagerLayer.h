#pragma once

#include "Company.pb.h"
#include "enterprise/manage/CompanyRules.h"
#include "enterprise/manage/CompanyScreen.h"

// The daily business: opens and closes recruitment, changes the price of a visit, upgrades the company, and
// leads to the dismissals.
class CCompanyDaliyManagerLayer : public CompanyScreen {
  public:
    CCompanyDaliyManagerLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                              proto::TacticsDailyManageResponseData today)
        : CompanyScreen(std::move(mediator)),
          today_(std::move(today)),
          level_(CompanyLevel::read(today_.level())),
          recruiting_(today_.devices() != 0) {}
    bool init() override;

    void showHiringResult();
    void showChangePriceResult();

  private:
    void setShowData();
    void showRecruiting(bool recruiting);
    void onCickHiringButton();
    void showStaffPanel();
    void showNextLevel();
    void upgrade();
    void showPriceTable();
    void showPricePanel();
    void onCickConfirmChangeButton(const engine::TextField& input);

    proto::TacticsDailyManageResponseData today_;
    CompanyLevel level_;
    bool recruiting_;      // as the server has confirmed
    bool wanted_ = false;  // what the server was asked for
    int newPrice_ = 0;
};
