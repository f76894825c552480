#include "jobs/school/SkillProxies.h"

#include "Work.pb.h"
#include "core/feature/Requests.h"
#include "jobs/school/CSkillModuleFacade.h"

void CSkillRequestProxy::doSelectedStudyStatus(const StudyChoice& choice) {
    feature::sendRequest<proto::SkillStudyRequestData>([&](auto& request) {
        request.set_skillid(choice.skill);
        request.set_studystatus(choice.status);
    });
}

CSkillResponseProxy::CSkillResponseProxy() : ResponseProxy(NAME) {
    relay<proto::SkillStudyResponseData>(SkillNote::LessonDone);
}
