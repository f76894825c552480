#include "explore/explore/CExploreFinishExporeLayer.h"

#include "core/constants/Res.h"
#include "core/feature/Texts.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/platform/MusicManager.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/ExploreEvents.h"

bool CExploreFinishExporeLayer::init() {
    if (!Screen::init() || !load("ExploreSelectAreaUI.json")) return false;
    const bool isDesert = area_ == Desert;
    if (const auto background = find<engine::ImageView>("bg"))
        background->loadFile(isDesert ? Res::EXPLORE_MIGRATION_ANIMATION_BG_R : Res::EXPLORE_ADGE_BG_R);
    feature::setText(this, "area_label",
                     feature::languageText(isDesert ? "EXPLORE_DESERT_BTN" : "ADGE_DESERT_BTN"));
    followPlayer([this] { showFitness(); });
    onQuietTap("btn_changearea", [this] {
        MusicManager::getInstance().playBackgroundMusic(MusicManager::MainMusic, true, false);
        notify(ExploreNote::ShowEntrance);
    });
    onTap("btn_continue", [this] { explore(area_); });
    return true;
}

void CExploreFinishExporeLayer::onEnter() {
    ExpeditionScreen::onEnter();
    MusicManager& music = MusicManager::getInstance();
    if (!music.isBackgroundMusicPlayingSatue()) music.playBackgroundMusic(Music, true, false);
    feature::reportTask(area_ == Desert ? TaskEvent::ExploredTheDesert : TaskEvent::ExploredTheLostAge);
}
