#include "shell/news/NewsPage.h"

#include "core/feature/Handover.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"

void NewsPage::bindPages(std::function<void()> left, std::function<void()> right) {
    onTap("btn_left", std::move(left));
    onTap("btn_right", std::move(right));
    onTap("btn_back", [] { PipeManager::getInstance().removeModule(ModuleId::News); });
}

void NewsPage::leaveForExplore() {
    feature::leaveFor(shared_from_this(), ModuleId::News, ModuleId::Explore, ExploreStart::Entrance);
}
