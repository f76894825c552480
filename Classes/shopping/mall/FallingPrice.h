#pragma once

#include <algorithm>

// The price of the item on sale: it falls step by step until the sale ends.
class FallingPrice {
  public:
    static constexpr int Step = 100000;
    static constexpr int SecondsPerStep = 30;

    FallingPrice() = default;
    FallingPrice(int fullPrice, int secondsLeft) : secondsLeft_(std::max(secondsLeft, 0)) {
        const int duration = (fullPrice / Step + 1) * SecondsPerStep;
        const int stepsDone = std::max(duration - secondsLeft_, 0) / SecondsPerStep;
        price_ = stepsDone > fullPrice / Step ? 0 : fullPrice - stepsDone * Step;
    }

    int price() const { return price_; }
    int secondsLeft() const { return secondsLeft_; }
    // What has no price any more can't be bought.
    bool hasEnded() const { return secondsLeft_ == 0 || price_ == 0; }

    void passSecond() {
        if (hasEnded()) return;
        --secondsLeft_;
        if (++secondsPassed_ % SecondsPerStep == 0) price_ = std::max(price_ - Step, 0);
    }

  private:
    int price_ = 0;
    int secondsLeft_ = 0;
    int secondsPassed_ = 0;
};
