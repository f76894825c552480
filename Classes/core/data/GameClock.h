#pragma once

#include <ctime>

// The game's idea of the time: it starts as the device's, is set to the server's whenever that tells it, and
// moves on by the frames in between.
class GameClock {
  public:
    // The numbers are those that screens ask the network session with.
    enum Field { Year, Month, Weekday, Day, Hour, Minute, Second, Timestamp };

    static GameClock& getInstance();

    double seconds() const { return seconds_; }  // since 1970, with their fraction
    void set(double seconds) { seconds_ = seconds; }
    void advance(double seconds) { seconds_ += seconds; }

    // A field of the local calendar: years since 1900, months from 0, weekdays from 0 for Sunday; the
    // timestamp in whole seconds; 0 for any other field.
    int now(int field) const;

  private:
    double seconds_ = static_cast<double>(std::time(nullptr));
};
