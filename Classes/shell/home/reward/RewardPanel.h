#pragma once

#include <memory>

#include "core/model/CRewardInfo.h"
#include "shell/home/reward/MainRewardInfo.h"

class CMainLayer;
class CMainRewardLayer;

// The rewards on the home screen: four buttons that open the dialogs, and what is still missing for each.
// Make it in the screen's init(), once the layout is loaded.
class RewardPanel {
  public:
    explicit RewardPanel(CMainLayer& home);

    // Shows the player's rewards as they are now; later changes show by themselves.
    void returnMainSetButton();
    // The server granted a reward.
    void getRewardUpdateRes(const GrantedReward& reward);

  private:
    void rewardInfoRes(const CRewardInfo& state);
    void updateRewardButton(const CRewardInfo& state);
    void updateDrawRewardView(const GrantedReward& reward);
    void countDownReward();
    void onClickRewardButton(int kind);
    void setPanelShown(int type, bool shown);

    CMainLayer& home_;
    int countdown_ = 0;  // seconds until the reward for the time online
    std::weak_ptr<CMainRewardLayer> dialog_;
};
