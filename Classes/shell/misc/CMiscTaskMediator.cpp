#include "shell/misc/CMiscTaskMediator.h"

#include "core/data/TaskTable.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ResponsePipe.h"
#include "engine/base/Log.h"
#include "shell/misc/CMiscModuleFacade.h"

namespace {

// The kind of event that the player's task asks for; -1 without a task.
int requiredEvent() {
    const auto player = DataSource::getInstance().getPlayer();
    return player ? findTask(player->taskId).getItemIntValue("r_type", -1) : -1;
}

}  // namespace

CMiscTaskMediator::CMiscTaskMediator() : ScreenMediator(NAME) {
    tells(PipeCode::P_TASK_EVENT, &CMiscTaskMediator::followTask);
    tells(PipeCode::P_TIGER_TASK_UPDATE_COMPLETE_RES, &CMiscTaskMediator::taskAnswered);
}

void CMiscTaskMediator::followTask(const CoreMVC::Notification& event) {
    engine::log("%d", event.getType());
    if (event.getType() == requiredEvent()) sendNotification(MiscNote::TaskComplete);
}

// The player hasn't asked for anything, and isn't told of a refusal.
void CMiscTaskMediator::taskAnswered(const ServerResponseInfo& result) {
    if (result.code == 0) engine::log("task done");
}
