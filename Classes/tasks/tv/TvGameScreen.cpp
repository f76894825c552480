#include "tasks/tv/TvGameScreen.h"

#include "core/modules/ModuleId.h"
#include "core/net/Holds.h"
#include "tasks/tv/CTVStationModuleFacade.h"

namespace {

constexpr const char* Clock = "clock";

}  // namespace

bool TvGameScreen::openPage(const std::string& layout) {
    removeAllChildren();
    const auto page = load(layout);
    page_ = page;
    if (!page) return false;
    bindHome(ModuleId::TVStation);
    return true;
}

bool TvGameScreen::openHomePage(const std::string& layout, int points, std::function<void()> start) {
    if (!openPage(layout)) return false;
    feature::setText(this, "label_current_value", points);
    onTap("btn_back", [this] { notify(TvNote::ShowDoor); });
    onTap("btn_enter", std::move(start));
    showPanel("panel_mask", false);
    onTap("btn_rule", [this] { showPanel("panel_mask"); });
    onTap("panel_mask", [this] { showPanel("panel_mask", false); });
    return true;
}

void TvGameScreen::startClock(int seconds, std::function<void()> timeUp) {
    const auto page = page_.lock();
    if (!page) return;
    secondsLeft_ = seconds;
    feature::setText(this, "label_time", secondsLeft_);
    page->every(Clock, 1, [this, timeUp = std::move(timeUp)] {
        if (isWaiting()) return;  // the player can't touch anything
        feature::setText(this, "label_time", --secondsLeft_);
        if (secondsLeft_ > 0) return;
        stopClock();
        timeUp();
    });
}

void TvGameScreen::stopClock() {
    if (const auto page = page_.lock()) page->cancelTimer(Clock);
}

bool TvGameScreen::clockRuns() const {
    const auto page = page_.lock();
    return page && page->hasTimer(Clock);
}

void TvGameScreen::reportScore(TvGame game, int score) {
    const GameResultBody result{game, std::to_string(score)};
    notify(TvNote::ReportResult, &result);
}
