#include "tasks/task/RewardReel.h"

#include <algorithm>

#include "core/data/StringUtil.h"

RewardReel::RewardReel(std::vector<std::shared_ptr<engine::ImageView>> rewards, Direction direction)
    : rewards_(std::move(rewards)), direction_(direction) {
    for (const auto& reward : rewards_) places_.push_back(reward->position());
}

void RewardReel::turn(float seconds) {
    const bool up = direction_ == Direction::Up;
    std::rotate(rewards_.begin(), up ? rewards_.begin() + 1 : rewards_.end() - 1, rewards_.end());
    constexpr std::size_t Bottom = 7, Top = 8;
    const std::size_t entrance = up ? Bottom : Top;
    for (std::size_t i = 0; i < rewards_.size(); ++i) {
        rewards_[i]->stopActions();
        if (i == entrance)  // it has left at the other end
            rewards_[i]->setPosition(places_[i]);
        else
            rewards_[i]->run(engine::moveTo(seconds, places_[i]));
    }
}

int RewardReel::rewardId() const {
    const auto id = rewards_.front()->find<engine::Label>("id");
    return id ? StringUtil::getIntValue(id->text()) : 0;
}
