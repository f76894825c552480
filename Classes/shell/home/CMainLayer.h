#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/feature/Screen.h"
#include "core/model/CTodayTrend.h"
#include "shell/home/CMainMediator.h"
#include "shell/home/reward/MainRewardInfo.h"

class CityLife;
class RewardPanel;

// The home screen: the map of the city with its six districts. A district opens as a close-up whose buttons
// lead to the places, each a module. What moves on the map and the rewards are parts of their own.
class CMainLayer : public feature::Screen {
  public:
    explicit CMainLayer(std::weak_ptr<feature::ScreenMediator> mediator);
    ~CMainLayer() override;

    bool init() override;
    void onEnter() override;

    // Shows one of the texts for half a minute.
    void showSocialTipMsg(const std::vector<std::string>& texts);
    void dynamicInfoRes(const CTodayTrend& trend);
    void getRewardUpdateRes(const GrantedReward& reward);

    // For the parts of this screen.
    using Screen::notify;
    std::shared_ptr<CMainMediator> mainMediator() const { return mediator<CMainMediator>(); }

  private:
    void bindDistricts();
    void bindTaskBoard();
    void forEachBuilding(
        const std::function<void(int district, const std::shared_ptr<engine::Widget>& button)>& visit);
    // Opens a district, 1 to 6.
    void showAndHidePanel(int district);
    void hiddenAllButton(int district);
    void onClickMainButton(const engine::Widget& district, engine::TouchEvent event);
    void onClickBtn(const engine::Widget& building);
    void onClickSubButton(int tag);
    void SendTempPoint();
    void onClickCloseSocialTipBtn() { setSocialTipShown(false); }
    void setSocialTipShown(bool shown);

    std::unique_ptr<CityLife> life_;
    std::unique_ptr<RewardPanel> rewards_;
    bool firstDistrict_ = true;
};
