#pragma once

#include <array>
#include <vector>

#include "tasks/task/RewardReel.h"
#include "tasks/task/TaskPage.h"

// The board with four tasks. A draw turns the reels with the rewards and sends a marker around the tasks; the
// player stops both and may accept what they show.
class CTaskNewLayer : public TaskPage {
  public:
    using TaskPage::TaskPage;
    bool init() override;
    void onEnter() override;
    void onExit() override;

    // The server grants the draw.
    void refeshRewardResult();
    // The server has noted the task.
    void showAcceptTaskResult();

  private:
    bool makeReels();
    void addButtonAnimation();
    void showTasks();
    void showButton(bool stops);

    void pressMainButton();
    void askForDraw();
    void turnReel(int reel);
    void slowDown();
    void startMarker();
    engine::ActionPtr lap();

    int markedTask() const;  // 0 to 3; -1 between the tasks
    void stopAt(int task);
    void showTask(int task);
    void accept(int taskId);

    std::vector<RewardReel> reels_;
    std::array<float, 4> turnSeconds_{};
    std::shared_ptr<engine::ImageView> marker_;
    bool drawing_ = false;
};
