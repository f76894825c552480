#pragma once

#include <array>
#include <string>

#include "tasks/task/TaskPage.h"

// The board while the player has a task. When that is done, its rewards can be collected here.
class CTaskAcceptShowNewLayer : public TaskPage {
  public:
    using TaskPage::TaskPage;
    bool init() override;
    void onEnter() override;

    // The server has granted the rewards.
    void onCallBackGetRewardInfo();

  private:
    struct Reward {
        std::string image, text;
    };
    static Reward findReward(int id);
    void setLeavable(bool leavable);
    void confirmGiveUp();
    void collect(std::size_t slot);
    void pack(engine::Node& reward);

    std::array<Reward, 4> rewards_;
    int rewardsLeft_ = 0;
};
