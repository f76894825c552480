#pragma once

#include <vector>

#include "Company.pb.h"
#include "core/feature/Screen.h"
#include "enterprise/manage/CompanyRules.h"

struct CItem;
namespace proto {
class SocialIntercourseResponseData;
}

// Where the player runs the company. One of four panels slides over it: yesterday's business, the state of
// the company, its equipment, and the ways to the other management screens.
class CManagerCompanyLayer : public feature::Screen {
  public:
    CManagerCompanyLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                         proto::GetEnterpriseInfoBossResponseData company)
        : Screen(std::move(mediator)),
          company_(std::move(company)),
          level_(CompanyLevel::read(company_.level())) {}
    bool init() override;
    void onEnter() override;

    // The answers to what the panels and the assistant ask.
    void showPanelYestadyTurnove(const proto::GetEnterpriseBusinessInfoResponseData& business);
    void showHringResultPanel(const proto::SocialIntercourseResponseData& meeting);

  private:
    enum Panel { None, Business, State, Equipment, Management };

    void showOtherUI();
    void showPlanBadges();
    void onCickMainPanelButtonEvent(int panel);
    void showPanel(int panel);
    void showPanelCompanyState();
    void showPanelProducation(const std::vector<CItem>& items);
    void showPanelCompanyManger();
    feature::Dialog openPanel(const std::string& layout);
    void slidePanel(bool in);

    proto::GetEnterpriseInfoBossResponseData company_;
    CompanyLevel level_;
    int selected_ = None;
    feature::Dialog panel_;
};
