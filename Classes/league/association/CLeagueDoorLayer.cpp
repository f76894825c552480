#include "league/association/CLeagueDoorLayer.h"

#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "league/CLeagueModuleFacade.h"

namespace {

constexpr int LeagueSteward = 14;

bool isMember() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->assn > 0;
}

}  // namespace

bool CLeagueDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::League, "LeagueDoorUI.json")) return false;
    onTap("enter_league", [this] { enter(); });
    onTap("join_league", [this] { join(); });
    onTap("change_league", [this] { change(); });
    const auto joinButton = find<engine::Button>("join_league");
    LevelOpenUtil::setLevelTipVisible(joinButton, ELevelOpen::JoinLeague, "iv_levelOpenbg");
    feature::setShown(joinButton, !isMember());
    feature::setShown(find<engine::Button>("change_league"), isMember());
    addShips(*this, Ships::Both);
    return true;
}

void CLeagueDoorLayer::enter() {
    if (!isMember()) {
        feature::showPrompt("ERROR_1081");
        return;
    }
    notify(LeagueNote::ShowOwnLeague);
    feature::showIntro("LeagueAniminationLayer", LeagueSteward);
}

void CLeagueDoorLayer::join() {
    if (mustWait() || LevelOpenUtil::isShowLevelTip(ELevelOpen::JoinLeague)) return;
    notify(LeagueNote::ShowChoiceToJoin);
    feature::showIntro("LeagueChangeAniminationLayer", LeagueSteward);
}

void CLeagueDoorLayer::change() {
    if (mustWait()) return;
    openPopup("LeaguePromptUI3.json").onTap("confirmChangeBtn", [this] {
        notify(LeagueNote::ShowChoiceToChange);
    });
}

bool CLeagueDoorLayer::mustWait() {
    if (daysToWait_ == 0) return false;
    feature::showPrompt("LEAGUE_CHANGE_TIP_INFO", daysToWait_);
    return true;
}
