#pragma once

#include <array>

#include "engine/scene/Action.h"

// Five bulls race. The one that the player bets on changes their chances a little.
namespace bullrace {

inline constexpr int Bulls = 5;  // numbered from 1
inline constexpr std::array Stakes{1000, 5000, 10000, 50000, 100000};
inline constexpr int LeastGold = 200000;  // that a player must own to bet at all

// Each bull's chance in a hundred.
std::array<int, Bulls> chances(int pick);
int drawWinner(int pick);

struct Run {
    int finish = 0;  // how far up the screen the bull gets
    engine::Ease pace{};
};
// The winner's run ends at the top of the screen, those of the others behind it.
std::array<Run, Bulls> drawRuns(int winner, int screenHeight);

}  // namespace bullrace
