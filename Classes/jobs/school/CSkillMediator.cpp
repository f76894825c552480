/*
 * Ties the school's three screens to their notes and hands a finished lesson to the screen for
 * choosing classes, which still holds the booking.
 */
#include "jobs/school/CSkillMediator.h"

#include "Work.pb.h"
#include "jobs/school/CCheckSkillLayer.h"
#include "jobs/school/CLearnSkillLayer.h"
#include "jobs/school/CSelectClassSkillLayer.h"
#include "jobs/school/CSkillModuleFacade.h"

CSkillMediator::CSkillMediator() : ScreenMediator(NAME) {
    opens<CLearnSkillLayer>(SkillNote::ShowSchool, feature::ViewSlot::Main);
    opens<CSelectClassSkillLayer>(SkillNote::ChooseLesson);
    opens<CCheckSkillLayer>(SkillNote::ShowSkills);
    tells(SkillNote::LessonDone, &CSelectClassSkillLayer::showResult);
}
