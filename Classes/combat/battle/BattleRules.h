#pragma once

#include <deque>
#include <string>
#include <vector>

#include "core/model/FightResultData.h"

// How a replay presents what the server has decided.

// The spell that waits until all bouts are over.
inline constexpr int SpellAfterFight = 25;

struct PlaySpell {
    bool isOurs = false;
    int spellId = 0;
};
using SpellQueue = std::deque<PlaySpell>;

// The sides take turns, and we begin.
SpellQueue turnsOf(const std::vector<CastSpell>& spells, const std::string& ourName);

// One side's attack, counted up to its value.
struct AttackCounter {
    int value = 0;
    int target = 0;

    bool isDone() const { return value >= target; }
    void advance(int step);
    std::string text() const;
};

// How fast a counter goes on alone, once the other side's has stopped. `draw` is from 0 to below 1.
int racingStep(const AttackCounter& counter, double draw);
