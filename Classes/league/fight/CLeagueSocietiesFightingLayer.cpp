#include "league/fight/CLeagueSocietiesFightingLayer.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "league/CLeagueModuleFacade.h"

namespace {

void showSide(const std::shared_ptr<engine::Widget>& panel, const FightSide& side) {
    feature::setText(panel.get(), "LeagueName", side.name);
    feature::setText(panel.get(), "winTimeLable", side.win);
    feature::setText(panel.get(), "onLinePeopleLable", side.people);
    feature::setText(panel.get(), "LeaguePeople", side.members);
}

}  // namespace

bool CLeagueSocietiesFightingLayer::init() {
    if (!SocietyFightScreen::init("LeagueSocietiesFighting.json")) return false;
    onTap("backBtn", [this] { notify(LeagueNote::ShowOwnLeague); });
    onTap("enterBattleBtn", [this] { enterBattle(); });
    onTap("setButton", [] { PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_SET_BATTLE, -1); });
    showSide(find<engine::Widget>("ourBg"), pairing_.ours);
    showSide(find<engine::Widget>("enermyBg"), pairing_.theirs);
    return true;
}

void CLeagueSocietiesFightingLayer::showTime(int now) {
    const bool hasBegun = now >= FightStart;
    feature::setShown(find<engine::Label>("startLablestatus"), !hasBegun);
    feature::setShown(find<engine::Label>("endLablestatus"), hasBegun);
    feature::setUsable(find<engine::Button>("enterBattleBtn"), hasBegun && now <= FightEnd);
    showTimeLeft("LEAGUE_COUNT_DOWN_INFO", now, hasBegun ? FightEnd : FightStart);
}

void CLeagueSocietiesFightingLayer::enterBattle() {
    const auto player = DataSource::getInstance().getPlayer();
    const bool hasLostTonight = player && player->hasBuff(Effects::LostLeagueFight);
    if (hasLostTonight)
        feature::showPrompt("LEAGUE_ASSN_FIGHT_TIP_INFO");
    else
        notify(LeagueNote::EnterBattle);
}
