/*
 * Lists what the skill module reacts to: its module id runs the start-up command, and the study
 * note goes to the request proxy.
 */
#include "jobs/school/CSkillModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "jobs/school/CSkillMediator.h"
#include "jobs/school/SkillProxies.h"

namespace {

using CSkillStartUpCommand =
    feature::StartUpCommand<SkillNote::ShowSchool, CSkillMediator, CSkillRequestProxy, CSkillResponseProxy>;
using CSelectStudyStatusCommand = feature::RequestCommand<&CSkillRequestProxy::doSelectedStudyStatus>;

}  // namespace

const ModuleTable& CSkillModuleFacade::table() {
    // Built at the first call and kept, so the returned reference stays good.
    static const ModuleTable table{
        .id = ModuleId::Skill,
        .commands =
            {
                command<CSkillStartUpCommand>(ModuleId::Skill),
                command<CSelectStudyStatusCommand>(SkillNote::Study),
            },
        .pipes = {},
    };
    return table;
}
