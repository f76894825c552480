#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

// The nearest int. Numbers from the server can be anything, so sums and products of them are made in 64 bits:
//
//   player->gold = clamped(std::int64_t{player->gold} + reward);
constexpr int clamped(std::int64_t number) {
    return static_cast<int>(
        std::clamp<std::int64_t>(number, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}
