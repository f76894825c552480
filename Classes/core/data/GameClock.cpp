/*
 * Holds the one shared game clock and splits its seconds into calendar fields.
 */
#include "core/data/GameClock.h"

GameClock& GameClock::getInstance() {
    static GameClock clock;
    return clock;
}

int GameClock::now(NetTime field) const {
    // The cast drops the fraction, so a field changes only when a whole second is complete.
    const auto timestamp = static_cast<std::time_t>(seconds_);
    std::tm local{};
    // Uses the device's time zone, even when the seconds came from the server.
    localtime_r(&timestamp, &local);
    switch (field) {
        case NT_YEAR:
            return local.tm_year;
        case NT_MONTH:
            return local.tm_mon;
        case NT_WEEKDAY:
            return local.tm_wday;
        case NT_DAY:
            return local.tm_mday;
        case NT_HOUR:
            return local.tm_hour;
        case NT_MINUTE:
            return local.tm_min;
        case NT_SECOND:
            return local.tm_sec;
        case NT_TIMESTAMP:
            return static_cast<int>(timestamp);
        default:
            return 0;
    }
}
