#pragma once

#include <string>

struct DateUtil {
    static int secondToDay(int seconds);              // whole days, but at least 1 for any time at all
    static std::string minuteAndSecond(int seconds);  // 75 as "1:15"

    // Whether a place with daily opening hours is open now: 0 the spot-the-difference game, 2 the bank, 3 the
    // stock market.
    static bool isOnTime(int window);
};
