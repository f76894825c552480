#pragma once

// The float on the water, second by second: it lies calm, twitches, and then perhaps a fish bites for a
// moment.
class FloatCycle {
  public:
    enum Phase { Calm, Twitching, Biting, Pulled };
    enum class Catch { Fish, Rubbish, Nothing };

    Phase phase() const { return phase_; }
    void cast() { enter(Calm); }
    void tick();
    Catch pull();

  private:
    void enter(Phase phase);

    Phase phase_ = Calm;
    int seconds_ = 0;  // in this phase
};
