#pragma once

#include <array>

#include "core/data/Clamped.h"

// How the armour's energy is split among its three weapon modules.
class EnergySplit {
  public:
    static constexpr int Modules = 3;
    static constexpr int Smallest = 20;  // what a player can't go below by hand

    EnergySplit(int total, std::array<int, Modules> energies) : total_(total), energies_(energies) {}

    int operator[](int module) const { return energies_[module]; }
    int percent(int module) const;
    // What no module has yet; below 0 when they hold more than there is.
    int surplus() const { return clamped(std::int64_t{total_} - energies_[0] - energies_[1] - energies_[2]); }

    // Gives a module the share that its slider shows, as far as the others leave it. Returns the share that
    // the slider then is to show.
    int slideTo(int module, int percent);
    // Moves one point between the module and the surplus, if there is one to move.
    void add(int module);
    void take(int module);
    void reset() { energies_.fill(Smallest); }
    // Gives out everything: the third module takes what the first two leave.
    void spread(int firstPercent, int secondPercent);

  private:
    int partOf(int percent) const;

    int total_;
    std::array<int, Modules> energies_;
};
