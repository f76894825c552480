#include "core/feature/Views.h"

#include "core/constants/NetCode.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "engine/services/NotificationCenter.h"

namespace feature {

void showView(const std::shared_ptr<engine::Node>& view, ViewSlot slot) {
    if (view)
        PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_VIEW, view.get(), static_cast<int>(slot));
}

void showTip(const std::shared_ptr<engine::Node>& tip, int key) {
    if (tip) PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_TIP, tip.get(), key);
}

void showIntro(const std::string& promptKey, int introductionId) {
    PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_INTRO, &promptKey, introductionId);
}

void goHome(int moduleId) {
    PipeManager::getInstance().sendMessage(PipeCode::P_BACK_HOME);
    if (moduleId != 0) PipeManager::getInstance().removeModule(moduleId);
}

void reportTask(TaskEvent event) {
    PipeManager::getInstance().sendMessage(PipeCode::P_TASK_EVENT, static_cast<int>(event));
}

void continueGuide() {
    engine::NotificationCenter::instance().post(NetCode::G_GUILD_CONTINUE);
}

}  // namespace feature
