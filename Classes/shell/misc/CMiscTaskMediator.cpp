#include "shell/misc/CMiscTaskMediator.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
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
    if (!player) return -1;
    int required = -1;
    const QVJson tasks = ConfigManager::getInstance().getConfig(Res::DATA_TASK_JSON).getSubDictionary("1");
    for (int i = 0; i < tasks.getItemCount(); ++i) {
        const QVJson task = tasks.getSubArrayItem(i);
        if (task.getItemIntValue("id") == player->taskId) required = task.getItemIntValue("r_type");
    }
    return required;
}

}  // namespace

std::vector<int> CMiscTaskMediator::listNotificationInterests() const {
    return {PipeCode::P_TASK_EVENT, PipeCode::P_TIGER_TASK_UPDATE_COMPLETE_RES};
}

void CMiscTaskMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == PipeCode::P_TIGER_TASK_UPDATE_COMPLETE_RES) {
        feature::closeWait();
        engine::log("task done");
        return;
    }
    engine::log("%d", notification.getType());
    if (notification.getType() == requiredEvent()) sendNotification(MiscNote::TaskComplete);
}
