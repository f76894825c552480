#pragma once

#include <memory>
#include <vector>

#include "engine/ui/Widgets.h"

// Ten rewards in a column that turns. They keep the places that the layout gave them: the first is the one
// that counts, the ninth and the eighth are the column's ends.
class RewardReel {
  public:
    enum class Direction { Up, Down };
    static constexpr int Length = 10;

    RewardReel(std::vector<std::shared_ptr<engine::ImageView>> rewards, Direction direction);

    // Moves each reward one place on, within the seconds.
    void turn(float seconds);
    int rewardId() const;

  private:
    std::vector<std::shared_ptr<engine::ImageView>> rewards_;
    std::vector<engine::Point> places_;
    Direction direction_;
};
