/*
 * Pure calculations for the replay: the order of the spells and the pace of the attack numbers.
 */
#include "combat/battle/BattleRules.h"

#include <algorithm>

#include "engine/base/Format.h"

SpellQueue turnsOf(const std::vector<CastSpell>& spells, const std::string& ourName) {
    std::vector<int> ours, enemys;
    for (const CastSpell& spell : spells) (spell.name == ourName ? ours : enemys) = spell.spellid;

    SpellQueue turns;
    // A side without spells left is passed over: ours 1, 2, 3 against 9 gives 1, 9, 2, 3.
    for (std::size_t turn = 0; turn < std::max(ours.size(), enemys.size()); ++turn) {
        if (turn < ours.size()) turns.push_back({true, ours[turn]});
        if (turn < enemys.size()) turns.push_back({false, enemys[turn]});
    }
    return turns;
}

void AttackCounter::advance(int step) {
    // The last step is cut to fit: 98 of 100 with a step of 3 ends at 100.
    value += std::min(step, target - value);
}

std::string AttackCounter::text() const {
    return engine::formatText("%03d", value);
}

int racingStep(const AttackCounter& counter, double draw) {
    constexpr int Slowest = 3;
    const double left = counter.target - counter.value;
    // With 900 left, a draw of 0 gives 30 and 0.5 gives 22. The minimum keeps the end from
    // crawling.
    return std::max(Slowest, static_cast<int>(left * 0.1 / (2 * draw + 3)));
}
