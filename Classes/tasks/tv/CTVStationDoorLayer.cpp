#include "tasks/tv/CTVStationDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "tasks/tv/CTVStationModuleFacade.h"

bool CTVStationDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::TVStation, "TVStationDoorUI.json")) return false;
    offer("btn_cy", ELevelOpen::TvIdiomQuiz, TvNote::OpenIdiomQuiz, "TVIdiomsIntroduceUI");
    offer("btn_dif", ELevelOpen::TvSpotDifference, TvNote::OpenDifferenceGame, "TVUnlikeIntroduceUI");
    addShips(*this, Ships::Both, "tree_3");
    return true;
}

void CTVStationDoorLayer::offer(const char* button, ELevelOpen game, int openNote, const char* introduction) {
    LevelOpenUtil::setLevelTipVisible(find<engine::Widget>(button), game);
    onQuietTap(button, [this, game, openNote, introduction] {
        constexpr int Host = 19;
        if (LevelOpenUtil::isShowLevelTip(game)) return;
        notify(openNote);
        feature::showIntro(introduction, Host);
    });
}
