#include "money/casino/escape/CEscapeGameProccessLayer.h"

#include "Casino.pb.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/platform/MusicManager.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/CasinoProxies.h"

namespace {

constexpr const char* LayoutFile = "CasinoEscapeProcess.json";
constexpr int ChaseSeconds = 55;
constexpr int ChaserMove = 100;

std::string ruleName(int row, int column) {
    return engine::formatText("rules%d_%d", row + 1, column);
}

void setRuleShown(const engine::Node& key, int row, int column, bool shown) {
    if (const auto rule = key.findOptional(ruleName(row, column))) rule->visible = shown;
}

}  // namespace

bool CEscapeGameProccessLayer::init() {
    if (!CasinoScreen::init() || !load(LayoutFile)) return false;
    feature::reportTask(TaskEvent::PlayedTheEscapeGame);

    for (const char* treasure : {"treasureBtn1", "treasureBtn2", "treasureBtn3"})
        onTap(treasure, [this] { beginChase(); });
    for (int door = 1; door <= escape::Doors; ++door)
        onTap("escapeDoorImg" + std::to_string(door), [this] { offerKeys(); });
    for (const char* panel : {"successResultPanel", "fialdResultPanel"})
        bindPanel(panel, [this] { notify(CasinoNote::ShowEscapeEntry); });
    for (const char* hidden : {"road", "road_top", "enemy_panel", "select_keypanel", "return_home_btn"})
        showPanel(hidden, false);
    setDoorsUsable(false);
    setKeysShown(false);
    prepareFigure();
    return true;
}

void CEscapeGameProccessLayer::onExit() {
    stopRunning();
    CasinoScreen::onExit();
}

// The whole way takes as long as the runs to all doors; between them the figure stands.
void CEscapeGameProccessLayer::prepareFigure() {
    figure_ = find<engine::ImageView>("peopleImg");
    if (!figure_) return;
    figure_->run(
        engine::repeatForever(engine::animate({"escape_people_1.png", "escape_people_2.png"}, 0.2f)));
    figure_->run(engine::moveTo(10, {0, -303}));
    figure_->pause();
}

// --- the chase ---

void CEscapeGameProccessLayer::beginChase() {
    for (const char* start : {"treasureBtn1", "treasureBtn2", "treasureBtn3", "bg", "ready_panel"})
        showPanel(start, false);
    for (const char* place : {"road", "road_top", "enemy_panel"}) showPanel(place);
    if (const auto gear = find("enemy_big_gear")) gear->run(engine::repeatForever(engine::rotateBy(1, 150)));
    if (const auto gear = find("enemy_min_gear")) gear->run(engine::repeatForever(engine::rotateBy(1, -150)));
    playMusic("sound/casino/escape_bg.mp3");
    every("chase", 1, [this] { gamesCountdown(); });
    runToNextDoor();
}

void CEscapeGameProccessLayer::gamesCountdown() {
    const int left = ChaseSeconds - ++seconds_;
    const auto chaser = find("enemy_panel");
    if (chaser && figure_) {
        chaser->stopAction(ChaserMove);
        chaser->run(engine::moveTo(static_cast<float>(left), {chaser->position().x, figure_->position().y}),
                    ChaserMove);
    }
    if (left <= 0) sendResult();
}

void CEscapeGameProccessLayer::sendResult() {
    cancelAllTimers();
    stopMusic();
    stopRunning();
    setDoorsUsable(false);
    setKeysShown(false);
    showPanel("select_keypanel", false);
    showPanel("return_home_btn");  // the way out if the server refuses the result
    bindHome(ModuleId::EscapeGame);
    const int opened = door_ - 1;
    const GameResultInfo info{GameResultInfo::Escape, opened == escape::Doors, std::to_string(opened)};
    notify(CasinoNote::ReportResult, &info);
}

void CEscapeGameProccessLayer::showEscapeResultInfo(const proto::GameResultResponseData& result) {
    const proto::RewardInfo& won = result.reward();
    if (door_ > escape::Doors) {
        showPanel("successResultPanel");
        feature::fillText(this, "success_lable1", won.gold());
        feature::fillText(this, "success_lable2", won.prizecode());
        feature::fillText(this, "success_diamond", won.diamond());
    } else {
        showPanel("fialdResultPanel");
        const bool consoled = won.gold() != 0 || won.prizecode() != 0;
        showPanel("failed_lable1", !consoled);
        for (const char* part : {"failed_img1", "failed_img2", "failed_img3", "failed_lable2",
                                 "failed_lable3", "failed_lable_diamond"})
            showPanel(part, consoled);
        feature::fillText(this, "failed_lable2", won.gold());
        feature::fillText(this, "failed_lable3", won.prizecode());
        feature::fillText(this, "failed_lable_diamond", won.diamond());
    }
}

// --- the doors ---

void CEscapeGameProccessLayer::runToNextDoor() {
    setDoorsUsable(false);
    if (++door_ > escape::Doors) return sendResult();
    fillKeys();
    setKeysShown(false);
    showPanel("select_keypanel", false);
    runEffect_ = MusicManager::getInstance().playEffect("sound/casino/escape_run_efect.mp3", true);
    if (figure_) figure_->resume();
    once("arrive", 2, [this] { arriveAtDoor(); });
}

void CEscapeGameProccessLayer::fillKeys() {
    const escape::Door door = escape::drawDoor(door_);
    rightKey_ = door.rightKey;
    showPicture(door.keys[rightKey_]);
    const auto list = find<engine::ListView>("keyListView");
    const auto model = engine::loadLayout("EscapeKeysCreateItem.json");
    if (!list || !model) return;
    list->removeAllItems();
    for (int key = 0; key < static_cast<int>(door.keys.size()); ++key) {
        const auto item = model->clone();
        item->tag = key;
        for (int row = 0; row < escape::Rows; ++row) setRuleShown(*item, row, door.keys[key][row], false);
        feature::onQuietTap(item, [this, key] { tryKey(key); });
        list->pushBackCustomItem(item);
    }
}

void CEscapeGameProccessLayer::showPicture(const escape::Pattern& pattern) {
    const auto picture = find("right_key_img");
    if (!picture) return;
    for (int row = 0; row < escape::Rows; ++row)
        for (int column = 0; column < escape::Columns; ++column)
            setRuleShown(*picture, row, column, column != escape::mirrored(pattern[row]));
}

void CEscapeGameProccessLayer::arriveAtDoor() {
    stopRunning();
    setDoorsUsable(true);
    offerKeys();
}

void CEscapeGameProccessLayer::stopRunning() {
    if (figure_) figure_->pause();
    if (runEffect_ != 0) MusicManager::getInstance().stopEffect(runEffect_);
    runEffect_ = 0;
}

void CEscapeGameProccessLayer::offerKeys() {
    setKeysShown(true);
    askForKey();
}

void CEscapeGameProccessLayer::askForKey() {
    showPanel("select_keypanel");
    once("asked", 3, [this] { showPanel("select_keypanel", false); });
}

void CEscapeGameProccessLayer::tryKey(int key) {
    MusicManager::getInstance().playEffect("sound/casino/escape_open_door_key_effect.mp3", false);
    if (key != rightKey_) return askForKey();
    engine::playLayoutAnimation(LayoutFile, "Animation" + std::to_string(door_ - 1));
    setDoorsUsable(false);
    setKeysShown(false);
    once("next door", 1, [this] { runToNextDoor(); });
}

void CEscapeGameProccessLayer::setDoorsUsable(bool usable) {
    for (int door = 1; door <= escape::Doors; ++door)
        if (const auto image = find<engine::Widget>("escapeDoorImg" + std::to_string(door)))
            image->setTouchable(usable);
}

void CEscapeGameProccessLayer::setKeysShown(bool shown) {
    for (const char* part : {"keyListView", "list_left", "list_right"}) showPanel(part, shown);
}
