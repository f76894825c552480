#pragma once

#include "shell/news/Achievements.h"
#include "shell/news/NewsPage.h"

// The achievements in three tabs. The reward of one that the player has reached is collected here.
class CAchievementMainLayer : public NewsPage {
  public:
    CAchievementMainLayer(std::weak_ptr<feature::ScreenMediator> mediator, const AchievementStates& states)
        : NewsPage(std::move(mediator)), achievements_(listAchievements(states)) {}
    bool init() override;

    // The server granted the reward that was asked for last.
    void getRewardRes();

  private:
    void selectTab(int tab);
    void initAchevementList();
    void showReward(engine::Widget& row, const Achievement& achievement);
    void claim(const AchievementId& achievement);
    void showDialogInfo(const Achievement& achievement);

    std::vector<Achievement> achievements_;
    int tab_ = 3;
    AchievementId claimed_;
};
