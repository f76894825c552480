#include "jobs/school/CSkillMediator.h"

#include "Work.pb.h"
#include "core/modules/PipeManager.h"
#include "jobs/school/CCheckSkillLayer.h"
#include "jobs/school/CLearnSkillLayer.h"
#include "jobs/school/CSelectClassSkillLayer.h"
#include "jobs/school/CSkillModuleFacade.h"

using feature::ViewSlot;

std::vector<int> CSkillMediator::listNotificationInterests() const {
    return {SkillNote::ShowSchool, SkillNote::ChooseLesson, SkillNote::ShowSkills, SkillNote::LessonDone};
}

void CSkillMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case SkillNote::ShowSchool:
            show<CLearnSkillLayer>(ViewSlot::Main);
            break;
        case SkillNote::ChooseLesson:
            show<CSelectClassSkillLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case SkillNote::ShowSkills:
            show<CCheckSkillLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case SkillNote::LessonDone:
            const auto choice = screen<CSelectClassSkillLayer>();
            const auto* result = notification.body<const proto::SkillStudyResponseData>();
            if (!choice || !result) break;
            choice->showResult(*result);
            feature::reportTask(TaskEvent::TookALesson);
            break;
    }
}
