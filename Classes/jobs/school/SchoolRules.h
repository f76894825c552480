#pragma once

#include <string>
#include <vector>

#include "core/data/QVJson.h"

class CPlayer;

// False when the player has had today's lesson, which the player is then told.
bool mayStudyToday();

// How hard to study: a row of the table of study statuses.
struct StudyStatus {
    int id = 0;
    std::string name;
    int attribute = 0;  // 1 to 6: the one that pays
    int change = 0;     // of that attribute; below 0
    int gain = 0;       // what it adds to the lesson's points, in percent
    int level = 0;      // that it asks for
    int diamonds = 0;   // for those who have not reached the level

    int cost() const { return change < 0 ? -change : change; }
};
std::vector<StudyStatus> studyStatuses(const QVJson& table);

// How far the player is in a skill.
struct SkillProgress {
    std::string text;
    int percent = -1;  // of the present grade; -1: it has no end
};
SkillProgress skillProgress(int value, int scoreMax);
