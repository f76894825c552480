#include "tasks/task/TaskPage.h"

#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"

bool TaskPage::open(const std::string& layout) {
    if (!load(layout)) return false;
    onTap("btn_back", [this] {
        removeFromParent();
        PipeManager::getInstance().removeModule(ModuleId::Task);
        feature::continueGuide();
    });
    showCounts();
    return true;
}

void TaskPage::showCounts() {
    feature::setText(this, "reward_refsh_Num",
                     feature::languageText("TASK_RESFSH_LABEL_INFO_1", board_.refurbishcount()));
    feature::setText(this, "task_accept_num", feature::languageText("TASK_NUM_LABEL_INFO_1", board_.count()));
}
