#pragma once

#include "core/modules/Module.h"

// The school, where the player takes a lesson a day in one of the six skills.
struct CSkillModuleFacade : Module<CSkillModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace SkillNote {
enum {
    ShowSchool = 1000,
    ChooseLesson = 1001,
    ShowSkills = 1002,

    Study = 1004,       // body: the StudyChoice
    LessonDone = 1003,  // body: the answer that came
};
}
