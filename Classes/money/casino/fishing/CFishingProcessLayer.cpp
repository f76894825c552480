/*
 * Runs the rounds at the pond. A timer advances the float every second, a tap pulls it up, and
 * after a short animation the catch decides which panel appears. A caught fish stays in fish_
 * until the player sells it for gold or for prizes, and that choice is kept in sale_ because the
 * server's reply is shown according to it. The pond takes no touches between pull() and
 * showCatch(), and throwPole() is what puts the float back to calm.
 */
#include "money/casino/fishing/CFishingProcessLayer.h"

#include "Casino.pb.h"
#include "core/constants/Res.h"
#include "core/data/RandomNumber.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/base/Log.h"
#include "engine/ui/Layout.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/fishing/QVRotateWithAction.h"

namespace {

constexpr const char* LayoutFile = "CasinoFishingProcess.json";
// Higher values are drawn over lower ones, so the fish swim above the ground but beneath the water
// picture.
enum Depth { Ground = 1, Swimmers = 2, Water = 3, Controls = 4, Angler = 5 };

// Calm and Pulled share "wait1"; the pull itself has its own "rise" animations, chosen in pull().
const char* movementIn(FloatCycle::Phase phase) {
    if (phase == FloatCycle::Biting) return "wait2";
    return phase == FloatCycle::Twitching ? "wait3" : "wait1";
}

}  // namespace

bool CFishingProcessLayer::init() {
    if (!CoinGameScreen::init(LayoutFile, CoinGame::Fishing)) return false;
    pond_ = find<engine::Widget>("fishing_pond");
    // pull() and showCatch() use pond_ without a check, so a layout that lacks it has to fail
    // here.
    if (!pond_) return false;
    feature::reportTask(TaskEvent::WentFishing);
    playMusic("sound/casino/fishing_bg.mp3");

    pond_->setZOrder(Controls);
    feature::onQuietTap(pond_, [this] { pull(); });
    // The callback of each of these panels starts the next round. "panel_fishsuccess" is not among
    // them, because its two buttons lead to sell() instead.
    for (const char* panel : {"panel_supple", "panel_notimes", "panel_rubis", "panel_quickly",
                              "panel_getgold", "panel_getcode", "panel_getcodefaild"})
        bindPanel(panel, [this] { throwPole(); });
    showPanel("panel_fishsuccess", false);
    showPanel("fishInfoPanel", false);
    onTap("sellbtn", [this] { sell(Sale::Gold); });
    onTap("explorebtn", [this] { sell(Sale::Prizes); });

    paintPond();
    addSwimmers();
    // The angler has to exist before the float's timer starts, since watchFloat() uses angler_
    // unchecked.
    addAngler();
    every("swim", 1, [this] { moveSwimmer(); });
    every("float", 1, [this] { watchFloat(); });
    return true;
}

void CFishingProcessLayer::showFunds() {
    CoinGameScreen::showFunds();
    if (const auto player = DataSource::getInstance().getPlayer())
        feature::setText(this, "label_coin_value", player->coin);
}

void CFishingProcessLayer::goBack() {
    notify(CasinoNote::ShowFishingEntry);
}

void CFishingProcessLayer::buyCoins() {
    constexpr int FromThePond = 16;
    PipeManager::getInstance().startUpModule(ModuleId::Recharge, FromThePond);
}

// --- the pond ---

void CFishingProcessLayer::paintPond() {
    const auto ground = std::make_shared<engine::ImageView>();
    ground->loadFile(Res::FISHING_PROCCESS_BG_R);
    ground->setAnchor({0, 0});
    addChild(ground, Ground);
    const auto water = std::make_shared<engine::ImageView>();
    water->loadFile("bg/fish_water_bg.png");
    water->setAnchor({0, 0});
    addChild(water, Water);
    if (const auto trees = find<engine::ImageView>("treebg")) trees->loadFile("bg/fish_tree_bg.png");
    for (const char* animation : {"Animation0", "Animation1", "Animation2", "Animation3"})
        engine::playLayoutAnimation(LayoutFile, animation);
}

// Three fish of each kind, whose ways the layout marks.
void CFishingProcessLayer::addSwimmers() {
    const auto water = std::make_shared<engine::Node>();
    addChild(water, Swimmers);
    for (int kind = 1; kind <= 6; ++kind)
        for (int number = 1; number <= 3; ++number) {
            // The third fish of the second kind, for example, starts at the widget "fish_2_3" and
            // swims to "fish_2_3_to". If either is missing from the layout, that fish is left out
            // and the others still appear.
            const std::string name = engine::formatText("fish_%d_%d", kind, number);
            const auto start = find(name), end = find(name + "_to");
            if (!start || !end) continue;
            const auto figure = std::make_shared<engine::Armature>("CasinaoFishingAnimation");
            figure->setScale(0.7f);
            figure->setPosition(start->position());
            water->addChild(figure);
            swimmers_.push_back(
                {figure, start->position(), end->position(), "FishingMove" + std::to_string(kind)});
        }
}

void CFishingProcessLayer::moveSwimmer() {
    // Without swimmers there is no valid index to draw.
    if (swimmers_.empty()) return;
    const Swimmer& fish = swimmers_[randomBelow(static_cast<int>(swimmers_.size()))];
    // A fish still on its way is left alone, and no other is drawn in its place, so a second may
    // pass without a new start.
    if (fish.figure->isActing()) return;
    const fishing::Path path = fishing::drawPath(fish.start, fish.end);
    // The last run left the figure at the end of its way. It goes back first, as the curve is
    // drawn for a movement that begins at fish.start.
    fish.figure->setPosition(fish.start);
    fish.figure->run(QVRotateWithAction::create(
        engine::bezierTo(static_cast<float>(path.seconds), path.control1, path.control2, fish.end)));
    fish.figure->play(fish.movement);
}

void CFishingProcessLayer::addAngler() {
    angler_ = std::make_shared<engine::Armature>("FishingAnimation");
    angler_->setPosition(ResolutionAdapter::getInstance().center() + engine::Point{0, 80});
    angler_->play(movementIn(float_.phase()));
    addChild(angler_, Angler);
}

void CFishingProcessLayer::watchFloat() {
    // The animation is changed only when the tick has led to another phase; within a phase the one
    // already playing goes on.
    const FloatCycle::Phase before = float_.phase();
    float_.tick();
    if (float_.phase() != before) angler_->play(movementIn(float_.phase()));
}

// --- the catch ---

void CFishingProcessLayer::throwPole() {
    // Casting resets the float from whatever phase it is in. It is also the only way out of
    // Pulled, where tick() does nothing.
    float_.cast();
    angler_->play(movementIn(float_.phase()));
    angler_->visible = true;
    showFunds();
}

void CFishingProcessLayer::pull() {
    // Touches stay off while the rod is rising; showCatch() turns them on again. Without this,
    // further taps could arrive during the animation.
    pond_->setTouchable(false);
    if (float_.phase() == FloatCycle::Pulled) return;
    const FloatCycle::Catch kind = float_.pull();
    if (kind == FloatCycle::Catch::Fish) engine::log("result fish");
    angler_->play(kind == FloatCycle::Catch::Fish      ? "rise1"
                  : kind == FloatCycle::Catch::Rubbish ? "rise2"
                                                       : "rise");
    // The catch is already decided here, and the float doesn't remember it. The lambda therefore
    // carries its own copy, which the cast in showCatch() can't affect.
    once("show catch", 0.7f, [this, kind] { showCatch(kind); });
    showFunds();
}

void CFishingProcessLayer::showCatch(FloatCycle::Catch kind) {
    // This has to come before the angler is hidden, because throwPole() makes it visible again.
    // From here on the float is already running behind the panel.
    throwPole();
    angler_->visible = false;
    pond_->setTouchable(true);
    switch (kind) {
        case FloatCycle::Catch::Fish:
            offerFish();
            break;
        case FloatCycle::Catch::Rubbish:
            feature::setText(this, "label_contentno", fishing::drawRubbish());
            showPanel("panel_rubis");
            break;
        case FloatCycle::Catch::Nothing:
            showPanel("panel_quickly");
            break;
    }
}

void CFishingProcessLayer::offerFish() {
    fish_ = fishing::drawFish();
    // With an empty fish table there is nothing to offer, so the player sees the same panel as
    // after pulling when nothing bites.
    if (!fish_) {
        showPanel("panel_quickly");
        return;
    }
    // Here `format` is the name of a label that holds the template, not the template itself. The
    // result goes to a different label, so the placeholder survives for the next fish.
    const auto fill = [this](const char* label, const char* format, const engine::FormatArg& value) {
        if (const auto text = find<engine::Label>(format))
            feature::setText(this, label, engine::formatText(text->format(), {value}));
    };
    fill("label_content", "label_content_text", fish_->name);
    fill("label_content2", "label_content2_text", fish_->price);
    showPanel("panel_fishsuccess");
}

void CFishingProcessLayer::sell(Sale sale) {
    if (!fish_) return;
    showPanel("panel_fishsuccess", false);
    angler_->visible = true;  // goes on fishing even if the server refuses
    // Kept for showFishResultInfo(), which has to know what was asked for when the reply comes.
    sale_ = sale;
    // The choice travels as text: "1" for gold, "2" for prizes. The values of Sale are thus part
    // of what is reported and can't be reordered freely.
    const GameResultInfo info{GameResultInfo::Fishing, fish_->id, std::to_string(static_cast<int>(sale))};
    notify(CasinoNote::ReportResult, &info);
}

void CFishingProcessLayer::showFishResultInfo(const proto::GameResultResponseData& result) {
    if (sale_ == Sale::Gold) {
        feature::setText(this, "getGoldValue", result.reward().gold());
        // The branches below are for a sale for prizes, where a reply without a reward is an
        // ordinary outcome: the player just gets no code.
        showPanel("panel_getgold");
    } else if (result.has_reward()) {
        feature::setText(this, "getCodeValue", result.reward().prizecode());
        showPanel("panel_getcode");
    } else {
        showPanel("panel_getcodefaild");
    }
}
