#include "explore/explore/ExploreScreen.h"

#include "core/feature/ScreenMediator.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/platform/MusicManager.h"
#include "explore/explore/CExploreModuleFacade.h"

// The city is still there below the expedition, and its music comes back when no other screen of the
// expedition follows.
void ExploreScreen::onExit() {
    Screen::onExit();
    const auto expedition = mediator();
    if (!expedition || !expedition->screen<ExploreScreen>())
        MusicManager::getInstance().playBackgroundMusic(MusicManager::MainMusic, true, false);
}

void ExploreScreen::returnToArea(int area) {
    notify(ExploreNote::ShowArea, {}, area);
}

void ExploreScreen::leave() {
    removeFromParent();
    PipeManager::getInstance().removeModule(ModuleId::Explore);
}
