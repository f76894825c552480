#pragma once

#include <string>
#include <vector>

#include "core/model/FightResultData.h"

// What the patrols' screens hand to each other, and the rules that need no screen.

struct SquadMember {
    std::string name;
    std::string avatar;
    int level = 0;
    int armorLevel = 0;
};

struct RescueBoss {
    std::string name;
    std::string info;
};

// The prisoner's story, and whom it suits.
struct RescueTask {
    int id = 0;  // 0: there is none for this robot
    std::string name;
    std::string description;  // lines
    std::string firstBoss;
    int minLevel = 0;
    int maxLevel = 0;

    std::string place() const;  // the description's first line, if more follow
    std::string story() const;  // the description, with the boss's name in its places
};

// The hardest task that a robot of that level can take on.
RescueTask rescueTaskFor(int robotLevel);

// The enemies of a task, in the order in which they are met. The capital's patrol is a task as well.
inline constexpr int CapitalPatrol = 1;
std::vector<std::string> enemiesOf(int taskId);
// By their number, from 1; empty when there is none of that number.
std::string enemyName(int taskId, int number);

// The stages after the common enemies, as the server counts them.
enum RescueStage { SmallBoss = 4, BigBoss = 5 };

// A rescue under way, shared by its screens.
struct RescueRun {
    RescueTask task;
    int stage = 0;
    RescueBoss boss;  // who is behind it all
    std::vector<SquadMember> squad;

    // Forms the squad, led by the player, and reports the start.
    void begin(const std::vector<SquadMember>& friends, const std::string& analyticsName);
    void advance(int newStage, int bossId);
    void dismiss(const std::string& name);
};

// How a member of the squad did in the same fight.
struct SquadResult {
    enum Flag { Won = 1, Fell = 2 };
    std::string name;
    int flag = 0;
};

struct PatrolFight {
    FightResultData fight;
    std::vector<SquadResult> others;
};

struct RescueRequest {
    int taskId = 0;
    std::string fighters;  // names, joined by commas
};
