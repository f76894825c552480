#pragma once

// What an item adds to its owner's armour and what it asks of its wearer.
struct Bonuses {
    int tolerantAddition = 0;
    int expAddition = 0;
    int wealthAddition = 0;
    int repairAddition = 0;
    int moraleAddition = 0;
    int defendAddition = 0;
    int fightSkillRate = 0;
    int needHealth = 0;
    int needGlamour = 0;
    int attackIntensify = 0;
    int useAttack = 0;
};

// Copies the bonuses of any wire message that carries them; an armour as a whole has no defence bonus.
template <class Message>
void copyBonuses(const Message& from, Bonuses& to) {
    to.tolerantAddition = from.tolerantaddition();
    to.expAddition = from.expaddition();
    to.wealthAddition = from.wealthaddition();
    to.repairAddition = from.repairaddition();
    to.moraleAddition = from.moraleaddition();
    if constexpr (requires { from.defendaddition(); }) to.defendAddition = from.defendaddition();
    to.fightSkillRate = from.fightskillrate();
    to.needHealth = from.needhealth();
    to.needGlamour = from.needglamour();
    to.attackIntensify = from.attackintensify();
    to.useAttack = from.useattack();
}
