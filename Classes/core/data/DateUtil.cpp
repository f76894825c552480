/*
 * Converts spans of seconds for display and compares the game clock with daily opening hours.
 */
#include "core/data/DateUtil.h"

#include <algorithm>
#include <array>
#include <cstdio>

#include "core/data/GameClock.h"

// Rounds down but not below 1: 3600 gives 1, 172799 gives 1 and 172800 gives 2.
int DateUtil::secondToDay(int seconds) {
    return seconds <= 0 ? 0 : std::max(1, seconds / 86400);
}

std::string DateUtil::minuteAndSecond(int seconds) {
    std::array<char, 32> text{};
    std::snprintf(text.data(), text.size(), "%d:%02d", seconds / 60, seconds % 60);
    return text.data();
}

bool DateUtil::isOnTime(int window) {
    // In minutes of the day, both included.
    struct Opening {
        int from, to;
    };
    // The minute of the day runs from 0 to 1439, so the third row, -60 to 1500, is open all day.
    static constexpr std::array<Opening, 4> Openings{
        {{11 * 60 + 30, 13 * 60 + 30}, {20 * 60, 21 * 60}, {-60, 25 * 60}, {9 * 60, 16 * 60}}};
    const bool known = window >= 0 && window < static_cast<int>(Openings.size());
    const Opening opening = known ? Openings[window] : Opening{0, 0};

    const auto& clock = GameClock::getInstance();
    const int minute = clock.now(GameClock::NT_HOUR) * 60 + clock.now(GameClock::NT_MINUTE);
    return opening.from <= minute && minute <= opening.to;
}
