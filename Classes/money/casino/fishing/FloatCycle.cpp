#include "money/casino/fishing/FloatCycle.h"

#include "core/data/RandomNumber.h"

// How long a phase lasts is drawn anew every second. While nothing bites both draws are made, whichever of
// the two phases it is.
void FloatCycle::tick() {
    if (phase_ == Pulled) return;
    if (phase_ == Biting) {
        if (randomBelow(3) < ++seconds_) enter(Calm);
        return;
    }
    const int calmSeconds = randomBelow(9) + 1;
    if (phase_ == Calm && ++seconds_ >= calmSeconds) enter(Twitching);
    const int twitchingSeconds = randomBelow(6) + 2;
    if (phase_ == Twitching && ++seconds_ >= twitchingSeconds) enter(randomBelow(2) == 0 ? Biting : Calm);
}

FloatCycle::Catch FloatCycle::pull() {
    const bool bites = phase_ == Biting;
    enter(Pulled);
    if (!bites) return Catch::Nothing;
    return randomBelow(10) < 5 ? Catch::Rubbish : Catch::Fish;
}

void FloatCycle::enter(Phase phase) {
    phase_ = phase;
    seconds_ = 0;
}
