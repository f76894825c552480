#include "league/fight/CLeagueSocietiesFightingResultLayer.h"

#include <map>

#include "core/modules/ModuleId.h"
#include "league/CLeagueModuleFacade.h"

namespace {

std::string pictureOf(const std::string& leagueId) {
    static const std::map<std::string, std::string> pictures{
        {"1", "mecha_impact_league_tip.png"}, {"2", "easy_life_league_tip.png"},
        {"3", "love_season_league_tip.png"},  {"4", "sincere_gentleman_league_tip.png"},
        {"5", "wikipedia_league_tip.png"},    {"6", "lighter_superior_league_tip.png"},
    };
    const auto found = pictures.find(leagueId);
    return found == pictures.end() ? "" : found->second;
}

}  // namespace

bool CLeagueSocietiesFightingResultLayer::init() {
    if (!Screen::init() || !load("LeagueFightingResult.json")) return false;
    onTap("backBtn", [this] { notify(LeagueNote::ShowOwnLeague); });
    bindHome(ModuleId::League);
    int place = 0;
    for (const FightSide& league : leagues_) {
        const std::string number = std::to_string(++place);
        const auto picture = findOptional<engine::ImageView>("leagueImg" + number);
        const auto people = findOptional<engine::Label>("LeaguePeople" + number);
        if (!picture || !people) continue;
        picture->loadFrame(pictureOf(league.leagueId));
        people->setText(league.members);
        if (const auto mark = picture->find("WinImgTip"); mark && league.hasWon) mark->visible = true;
    }
    return true;
}
