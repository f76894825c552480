#include "explore/explore/CExploreDoorLayer.h"

#include "core/feature/Handover.h"
#include "core/modules/ModuleId.h"
#include "core/modules/StartTypes.h"
#include "core/ui/LevelOpenUtil.h"
#include "explore/explore/ExploreEvents.h"

bool CExploreDoorLayer::init() {
    if (!Screen::init() || !load("ExploreDoorUI.json")) return false;
    followPlayer([this] { showFitness(); });
    const auto leadTo = [this](const char* button, ExploreArea area, ELevelOpen feature) {
        onTap(button, [this, area, feature] {
            if (!LevelOpenUtil::isShowLevelTip(feature)) explore(area);
        });
        LevelOpenUtil::setLevelTipVisible(find<engine::Button>(button), feature);
    };
    leadTo("btn_desert", Desert, ELevelOpen::ExploreDesert);
    leadTo("btn_age", LostAge, ELevelOpen::ExploreAge);
    const auto turnTo = [this](const char* button, int page) {
        onTap(button, [this, page] {
            feature::leaveFor(shared_from_this(), ModuleId::Explore, ModuleId::News, page);
        });
    };
    turnTo("btn_left", NewsStart::Achievements);
    turnTo("btn_right", NewsStart::Trends);
    onTap("btn_back", [this] { leave(); });
    return true;
}

void CExploreDoorLayer::addExploreCountRes() {
    showFitness();
}
