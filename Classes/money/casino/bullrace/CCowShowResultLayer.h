#pragma once

#include <optional>

#include "core/feature/Screen.h"

struct BullRaceResult {
    int winner = 0;
    int pick = 0;
    std::string winnerName;
    std::optional<int> gold;  // what the server has paid out
};

// Tells who has won the race. A touch leads to the next bet.
class CCowShowResultLayer : public feature::Screen {
  public:
    CCowShowResultLayer(std::weak_ptr<feature::ScreenMediator> mediator, BullRaceResult result)
        : Screen(std::move(mediator)), result_(std::move(result)) {}
    bool init() override;

  private:
    const BullRaceResult result_;
};
