#include "explore/explore/CExploreAnimationLayer.h"

#include <cstdlib>
#include <ctime>

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/platform/MusicManager.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "engine/services/Audio.h"
#include "engine/ui/Layout.h"
#include "explore/explore/CExploreDwarfNinjaLayer.h"
#include "explore/explore/CExploreModuleFacade.h"

namespace {

constexpr const char* WalkLayout = "ExploerNewMoveUI.json";
constexpr int WalkAnimations = 6;

std::string walkAnimation(int number) {
    return "Animation" + std::to_string(number);
}

const char* analyticsName(int area) {
    return area == Desert ? "DESCERTEXPLORE" : "EDGEEXPLORE";
}

}  // namespace

bool CExploreAnimationLayer::init() {
    if (!Screen::init()) return false;
    walk_ = load(WalkLayout);
    if (!walk_) return false;
    srand48(std::time(nullptr));
    if (const auto ground = find<engine::ImageView>("desert_move_2"))
        ground->loadFile(engine::formatText("bg_ext/explor_bg_left_moveDesert%d.png", lrand48() % 2));
    for (int number = 0; number < WalkAnimations; ++number)
        engine::playLayoutAnimation(WalkLayout, walkAnimation(number));
    once("walk", 5 + static_cast<float>(lrand48() % 4), [this] { arrive(); });
    return true;
}

void CExploreAnimationLayer::onEnter() {
    RewardScreen::onEnter();
    MusicManager::getInstance().playBackgroundMusic(Music, true, false);
    volume_ = engine::Audio::instance().backgroundVolume();
    const auto player = DataSource::getInstance().getPlayer();
    AnalyticsSdk::event(analyticsName(event_.area), {{"playname", player ? player->name : ""}});
    AnalyticsSdk::beginScene(analyticsName(event_.area));
}

void CExploreAnimationLayer::onExit() {
    MusicManager::getInstance().setMyBackgroundMusicVolume(volume_);
    AnalyticsSdk::endScene(analyticsName(event_.area));
    RewardScreen::onExit();
}

void CExploreAnimationLayer::arrive() {
    for (int number = 0; number < WalkAnimations; ++number)
        engine::stopLayoutAnimation(WalkLayout, walkAnimation(number));
    once("meet", 0.5f, [this] {
        MusicManager::getInstance().downBackgrounMusicVolum(0.5f);
        event_.figure != 0 ? showFigure() : meet();
    });
}

void CExploreAnimationLayer::showFigure() {
    figure_ = load("ExploerFigureUI.json");
    if (!figure_) return meet();
    for (const auto& [image, frame] :
         {std::pair{"imageTitle", "city_explore_%d_t.png"}, std::pair{"imageFigure", "city_explore_%d_p.png"},
          std::pair{"imageContent", "city_explore_%d_s.png"}})
        if (const auto picture = find<engine::ImageView>(image))
            picture->loadFrame(engine::formatText(frame, event_.figure));
    feature::setText(this, "lblTip", event_.figureTip);
    if (const auto tip = find("lblTip")) tip->visible = !event_.figureTip.empty();

    const ResolutionAdapter& screen = ResolutionAdapter::getInstance();
    figure_->setAnchor({0.5f, 0.5f});
    figure_->setPosition({screen.centerX, screen.centerY});
    figure_->setScale(0);
    figure_->run(engine::sequence({engine::scaleTo(0.8f, 1.1f, 1.1f), engine::scaleTo(0.3f, 1, 1)}));
    onQuietTap("imageFigure", [this] { hideFigure(); });
    once("hide figure", 5, [this] { hideFigure(); });
}

void CExploreAnimationLayer::hideFigure() {
    cancelTimer("hide figure");
    figure_->removeFromParent();
    meet();
}

void CExploreAnimationLayer::meet() {
    const auto meetEnemy = [this](int kind) {
        once("enemy", 1, [this, kind] { notify(ExploreNote::MeetEnemy, {}, kind); });
    };
    switch (encounterOf(event_)) {
        case Encounter::None:
            returnToArea(event_.area);
            break;
        case Encounter::Storyteller:
            notify(ExploreNote::MeetStoryteller);
            break;
        case Encounter::News:
            notify(ExploreNote::ShowNews, &event_);
            break;
        case Encounter::Craftsman:
            notify(ExploreNote::MeetCraftsman);
            break;
        case Encounter::BlackDragon:
            meetEnemy(EnemyKind::BlackDragon);
            break;
        case Encounter::DwarfNinja:
            meetEnemy(EnemyKind::DwarfNinja);
            break;
        case Encounter::TreasureBox:
            openTreasureBox();
            break;
    }
}

// It opens by itself. When that fails, a touch leads on.
void CExploreAnimationLayer::openTreasureBox() {
    const auto open = [this] { claimReward({event_.id, event_.area}); };
    feature::onQuietTap(walk_, open);
    open();
}
