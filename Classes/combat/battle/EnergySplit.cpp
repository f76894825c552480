/*
 * Does the whole-number arithmetic of the split, where shares round down and 64-bit products keep
 * large totals from overflowing.
 */
#include "combat/battle/EnergySplit.h"

#include <algorithm>

int EnergySplit::partOf(int percent) const {
    return static_cast<int>(std::int64_t{total_} * percent / 100);
}

int EnergySplit::percent(int module) const {
    if (total_ <= 0) return 0;
    return static_cast<int>(std::clamp<std::int64_t>(std::int64_t{energies_[module]} * 100 / total_, 0, 100));
}

int EnergySplit::slideTo(int module, int percent) {
    int& energy = energies_[module];
    const int wanted = partOf(percent);
    const int available = std::max(energy + surplus(), 0);
    // Returns the percentage as asked, since recomputing could move the slider: 33% of 150 is 49
    // points, which reads back as 32%.
    if (wanted > Smallest && wanted <= available) {
        energy = wanted;
        return percent;
    }
    // The upper bound is applied last, so a module can end below Smallest when the others leave
    // less.
    energy = std::min(std::max(wanted, Smallest), available);
    return this->percent(module);
}

void EnergySplit::add(int module) {
    if (surplus() > 0) ++energies_[module];
}

void EnergySplit::take(int module) {
    if (energies_[module] > Smallest) --energies_[module];
}

void EnergySplit::spread(int firstPercent, int secondPercent) {
    energies_[0] = partOf(firstPercent);
    energies_[1] = partOf(secondPercent);
    energies_[2] = total_ - energies_[0] - energies_[1];
}
