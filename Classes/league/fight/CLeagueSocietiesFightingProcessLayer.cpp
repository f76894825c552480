#include "league/fight/CLeagueSocietiesFightingProcessLayer.h"

#include <algorithm>
#include <utility>

#include "Assn.pb.h"
#include "core/constants/NetCode.h"
#include "core/data/Clamped.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/FightResultData.h"
#include "core/modules/PipeManager.h"
#include "league/CLeagueModuleFacade.h"
#include "league/association/Associations.h"

using feature::languageText;
using feature::setText;

namespace {

void count(int& number, int change) {
    number = clamped(std::int64_t{number} + change);
}

}  // namespace

bool CLeagueSocietiesFightingProcessLayer::init() {
    if (!SocietyFightScreen::init("LeagueSocietiesFightingProcess.json")) return false;
    onTap("backBtn", [this] { notify(LeagueNote::ExitBattle); });
    if (const auto player = DataSource::getInstance().getPlayer()) {
        setText(this, "selfplayerName", player->name);
        feature::fillText(this, "selfplayerLeavel", player->armorInfo.level);
    }
    setText(find("ourLeague").get(), "leagueName", pairing_.ours.name);
    setText(find("enemyLeague").get(), "leagueName", pairing_.theirs.name);
    showCounts();
    lines_.fill(" ");
    onEvent(NetCode::G_BATTLE_ANIMATION_END, [this] { battleOverSendMsg(); });
    // The fight's result may have come before this answer; it doesn't wait for the report.
    onceAnswered([] { feature::reportTask(TaskEvent::FoughtForTheLeague); });
    return true;
}

void CLeagueSocietiesFightingProcessLayer::showTime(int now) {
    showTimeLeft("LEARNING_FIGHTING_LEAGU_PROCCESS_REMAIN_TIME", now, FightEnd);
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const auto fill = [this](const char* value, const char* format, int number) {
        if (const auto text = findOptional<engine::Label>(format))
            setText(this, value, engine::formatText(text->text(), number));
    };
    fill("getGoldValueLable", "getGoldTextLable", player->assnFightGold);
    fill("player_league_fight_win_num", "player_league_fight_win_num_info", player->assnFightWinCount);
}

void CLeagueSocietiesFightingProcessLayer::showCounts() {
    const auto show = [this](const char* panel, const FightSide& side) {
        setText(find(panel).get(), "onLineLeaguePeople", side.people);
        setText(find(panel).get(), "winTimesLable", side.win);
    };
    show("ourLeague", pairing_.ours);
    show("enemyLeague", pairing_.theirs);
}

void CLeagueSocietiesFightingProcessLayer::addInfoText(const std::string& line) {
    std::shift_right(lines_.begin(), lines_.end(), 1);
    lines_.front() = line;
    for (std::size_t i = 0; i < lines_.size(); ++i)
        setText(this, "messageLable" + std::to_string(i + 1), lines_[i]);
    showCounts();
}

// Every other league counts as the opponent.
void CLeagueSocietiesFightingProcessLayer::receiveEnterMsg(const proto::EnterBattleSMData& push) {
    const bool ours = push.assn() == ownAssociationId();
    count((ours ? pairing_.ours : pairing_.theirs).people, 1);
    addInfoText(languageText(
        ours ? "LEAGUE_SOCIETIES_BATTLEFIELD_OUR_ENTER" : "LEAGUE_SOCIETIES_BATTLEFIELD_ENEMY_ENTER",
        push.name()));
}

void CLeagueSocietiesFightingProcessLayer::receiveExitMsg(const proto::ExitBattleSMData& push) {
    const bool ours = push.assn() == ownAssociationId();
    count((ours ? pairing_.ours : pairing_.theirs).people, -1);
    addInfoText(languageText(
        ours ? "LEAGUE_SOCIETIES_BATTLEFIELD_OUR_EXIT" : "LEAGUE_SOCIETIES_BATTLEFIELD_ENEMY_EXIT",
        push.name()));
}

void CLeagueSocietiesFightingProcessLayer::receiveWinerMsg(const proto::WinAssnBattleSMData& push) {
    const bool ours = push.assn() == ownAssociationId();
    count((ours ? pairing_.ours : pairing_.theirs).win, 1);
    addInfoText(
        languageText(ours ? "LEAGUE_SOCIETIES_BATTLEFIELD_OUR_WIN" : "LEAGUE_SOCIETIES_BATTLEFIELD_ENEMY_WIN",
                     push.winner(), push.loser()));
}

void CLeagueSocietiesFightingProcessLayer::receiveBattleData(const FightResultData& result) {
    constexpr int LeagueFightTexts = 15;
    const auto player = DataSource::getInstance().getPlayer();
    FightResultData fight = result;
    fight.fightDocKey = LeagueFightTexts;
    lostFight_ = player && fight.status == 1 && fight.winner != player->name;
    PipeManager::getInstance().sendMessage(PipeCode::P_PLAY_BATTLE, &fight);
}

void CLeagueSocietiesFightingProcessLayer::battleOverSendMsg() {
    if (std::exchange(lostFight_, false)) addInfoText(languageText("CLEAGUE_BATTLE_LEAVE_BATTLE_BODY"));
}
