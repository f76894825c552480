#pragma once

#include <vector>

#include "core/feature/Screen.h"
#include "core/model/CRewardInfo.h"
#include "shell/home/reward/MainRewardInfo.h"

namespace RewardKind {
enum { Online = 1, Login = 2, Win = 3, GiftCode = 4 };
}

// The dialog of one kind of reward: shows it and asks the server for it, or takes a gift code.
class CMainRewardLayer : public feature::Screen {
  public:
    CMainRewardLayer(std::weak_ptr<feature::ScreenMediator> mediator, int kind)
        : Screen(std::move(mediator)), kind_(kind) {}
    bool init() override;

    // Opens the boxes of the reward for the time online.
    void showDraw(const std::vector<DrawnReward>& draw);
    // The reward was collected: what is left to do is to close the dialog.
    void turnConfirmIntoClose();

  private:
    void showReward();
    void collect();
    void exchange();

    int kind_;
    CRewardInfo state_;
};
