#include "money/casino/bullrace/CCowShowResultLayer.h"

#include "core/platform/MusicManager.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/bullrace/CCowRunGameLayer.h"

bool CCowShowResultLayer::init() {
    if (!Screen::init() || !load("BullResultUI.json")) return false;
    feature::fillText(this, "label_result", result_.winnerName);
    if (const auto bull = find<engine::ImageView>("img_bull"))
        bull->loadFrame(engine::formatText("b%d_0.png", result_.winner));

    const bool won = result_.winner == result_.pick;
    showPanel("panel_win", won);
    showPanel("label_lose", !won);
    if (won) {
        showPanel("label_num", result_.gold.has_value());
        feature::fillText(this, "label_num", result_.gold.value_or(0));
        MusicManager::getInstance().playEffect("sound/casino/cow_run_win_effect.mp3", false);
    }
    onQuietTap("bg", [this] {
        removeFromParent();
        notify(CasinoNote::ShowBullRace, {}, static_cast<int>(BullRacePage::Selection));
    });
    return true;
}
