#include "league/fight/SocietyFightScreen.h"

#include <algorithm>

#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "league/CLeagueModuleFacade.h"

namespace {

constexpr const char* Clock = "clock";

}  // namespace

bool SocietyFightScreen::init(const std::string& layout) {
    if (!Screen::init() || !load(layout)) return false;
    bindHome(ModuleId::League);
    showTime(secondOfDay());
    every(Clock, 1, [this] { tick(); });
    return true;
}

void SocietyFightScreen::tick() {
    const int now = secondOfDay();
    showTime(now);
    if (now <= FightEnd) return;
    cancelTimer(Clock);
    notify(LeagueNote::GetFights);
}

void SocietyFightScreen::showTimeLeft(const char* languageKey, int now, int until) {
    const int left = std::max(until - now, 0);
    feature::setText(this, "remainTimeLable", feature::languageText(languageKey, left / 60, left % 60));
}
