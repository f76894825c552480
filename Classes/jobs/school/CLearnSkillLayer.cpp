/*
 * Sets up the school's entrance with its animation and ships, and leads to the skills and to the
 * lessons, each with an intro.
 */
#include "jobs/school/CLearnSkillLayer.h"

#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"
#include "jobs/school/CSkillModuleFacade.h"
#include "jobs/school/SchoolRules.h"

bool CLearnSkillLayer::init() {
    if (!DoorLayer::init(ModuleId::Skill, "SchoolUI.json")) return false;
    engine::playLayoutAnimation("SchoolUI.json", "Animation0");
    addShips(*this, Ships::Both);
    onTap("btn_look", [this] {
        notify(SkillNote::ShowSkills);
        feature::showIntro("CheckSkillAminationUI", 2);
    });
    onTap("btn_study", [this] {
        // When the player may not study today, neither the note nor the intro follows.
        if (!mayStudyToday()) return;
        notify(SkillNote::ChooseLesson);
        feature::showIntro("StudyAminationUI", 2);
    });
    return true;
}
