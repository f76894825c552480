#pragma once

#include <ctime>

// The game's idea of the time: it starts as the device's, is set to the server's whenever that tells it, and
// moves on by the frames in between.
class GameClock {
  public:
    // The fields of the local calendar.
    enum NetTime : int {
        NT_YEAR,     // since 1900
        NT_MONTH,    // from 0
        NT_WEEKDAY,  // from 0, Sunday
        NT_DAY,
        NT_HOUR,
        NT_MINUTE,
        NT_SECOND,
        NT_TIMESTAMP  // whole seconds since 1970
    };

    static GameClock& getInstance();

    double seconds() const { return seconds_; }  // since 1970, with their fraction
    void set(double seconds) { seconds_ = seconds; }
    void advance(double seconds) { seconds_ += seconds; }

    int now(NetTime field) const;  // 0 for any other field

  private:
    double seconds_ = static_cast<double>(std::time(nullptr));
};
