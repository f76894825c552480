#include "core/data/GameClock.h"

GameClock& GameClock::getInstance() {
    static GameClock clock;
    return clock;
}

int GameClock::now(int field) const {
    const auto timestamp = static_cast<std::time_t>(seconds_);
    std::tm local{};
    localtime_r(&timestamp, &local);
    switch (field) {
        case Year:
            return local.tm_year;
        case Month:
            return local.tm_mon;
        case Weekday:
            return local.tm_wday;
        case Day:
            return local.tm_mday;
        case Hour:
            return local.tm_hour;
        case Minute:
            return local.tm_min;
        case Second:
            return local.tm_sec;
        case Timestamp:
            return static_cast<int>(timestamp);
        default:
            return 0;
    }
}
