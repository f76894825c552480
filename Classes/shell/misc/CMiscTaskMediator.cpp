#include "shell/misc/CMiscTaskMediator.h"

#include "core/data/TaskTable.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeCode.h"
#include "engine/base/Log.h"
#include "shell/misc/CMiscModuleFacade.h"

namespace {

// The kind of event that the player's task asks for; -1 without a task.
int requiredEvent() {
    const auto player = DataSource::getInstance().getPlayer();
    return player ? findTask(player->taskId).getItemIntValue("r_type", -1) : -1;
}

}  // namespace

std::vector<int> CMiscTaskMediator::listNotificationInterests() const {
    return {PipeCode::P_TASK_EVENT, PipeCode::P_TIGER_TASK_UPDATE_COMPLETE_RES};
}

void CMiscTaskMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == PipeCode::P_TIGER_TASK_UPDATE_COMPLETE_RES) {
        engine::log("task done");
        return;
    }
    engine::log("%d", notification.getType());
    if (notification.getType() == requiredEvent()) sendNotification(MiscNote::TaskComplete);
}
