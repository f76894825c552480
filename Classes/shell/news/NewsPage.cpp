#include "shell/news/NewsPage.h"

#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"

void NewsPage::bindPages(std::function<void()> left, std::function<void()> right) {
    onTap("btn_left", std::move(left));
    onTap("btn_right", std::move(right));
    onTap("btn_back", [this] {
        removeFromParent();
        PipeManager::getInstance().removeModule(ModuleId::News);
    });
}

void NewsPage::leaveForExplore() {
    constexpr int Entrance = 2000;
    removeFromParent();
    PipeManager::getInstance().startUpModule(ModuleId::Explore, Entrance);
    PipeManager::getInstance().removeModule(ModuleId::News);
}
