#pragma once

#include <string>
#include <vector>

struct Property {
    std::string name;
    std::string value;
};

struct CastSpell {
    std::string name;  // the caster
    std::vector<int> spellid;
};

struct BoutProcess {
    int type = 0;    // the weapon: 1 electric, 2 magnetic, 3 strength
    int status = 0;  // 0: drawn
    std::string winner;
    std::vector<CastSpell> spells;
    int ourAttack = 0;
    int ourDefense = 0;
    int enemyAttack = 0;
    int enemyDefense = 0;
};

struct FightProcess {
    std::vector<CastSpell> spells;  // cast before the bouts
    std::vector<BoutProcess> bouts;
};

// A fight as the replay shows it: the player is always on our side.
struct FightResultData {
    int status = 0;
    std::string winner;

    int gold = 0;
    int diamond = 0;
    int exp = 0;
    int credit = 0;
    std::vector<Property> items;  // item id and count
    int attack = 0;
    int defend = 0;  // the weapon that defendValue goes to, as in BoutProcess
    int defendValue = 0;

    std::string enemyName;
    int enemyAttackPower = 0;
    int enemyDefendPower = 0;
    int enemyMoralePower = 0;
    std::string ourName;
    int ourAttackPower = 0;
    int ourDefendPower = 0;
    int ourMoralePower = 0;

    std::vector<FightProcess> processes;
    int fightDocKey = 1;       // row of the table of backgrounds and result texts
    int enemyRankedBelow = 0;  // 1: the texts for a weaker opponent

    int abrasion = 0;
    int robGold = 0;
    std::vector<Property> attr;  // attributes lost
};
