#include "explore/explore/ExploreScreen.h"

#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "explore/explore/CExploreModuleFacade.h"

void ExploreScreen::returnToArea(int area) {
    notify(ExploreNote::ShowArea, {}, area);
}

void ExploreScreen::leave() {
    removeFromParent();
    PipeManager::getInstance().removeModule(ModuleId::Explore);
}

void ExploreScreen::leaveFor(int module, int startType) {
    removeFromParent();
    PipeManager::getInstance().startUpModule(module, startType);
    PipeManager::getInstance().removeModule(ModuleId::Explore);
}
