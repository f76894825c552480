/*
 * Shows the ladder it was built with and turns taps into notifications for the arena module. A tap
 * on an opponent asks for that player's current card; showCard keeps the rank on it, and
 * confirming checks morale and remaining fights before the challenge goes out. The result comes
 * back through showFightResultView, which starts the replay, and its end asks for a new ladder.
 * The rank and the opponents in info_ stay as they were at construction, so the old rank is still
 * at hand when the result arrives.
 */
#include "combat/arena/CArenaQualifyingLayer.h"

#include "Abattoir.pb.h"
#include "combat/arena/ArenaRules.h"
#include "combat/arena/CArenaModuleFacade.h"
#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Handover.h"
#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/FightResultData.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/ui/ConsumeTipUI.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "engine/sdk/AnalyticsSdk.h"

namespace {

using feature::fillText;
using feature::languageText;
using feature::setText;

// Opens the analytics scene on a challenge and closes it after the replay, so both ends have to
// use this one name.
constexpr const char* AnalyticsName = "QUALIFYING";

}  // namespace

// The layout has to be loaded first, because the later steps look up its widgets by name. The
// fight records are asked for last, when the list that they fill is in place.
bool CArenaQualifyingLayer::init() {
    if (!Screen::init() || !load("ArenaQualifyingUI.json")) return false;
    onTap("back_btn", [this] { notify(ArenaNote::ShowDoor); });
    onTap("addTimesButton", [this] { notify(ArenaNote::GetBoughtChallenges); });
    bindHome(ModuleId::Arena);
    showOwnRank();
    createRankingPanel();
    notify(ArenaNote::GetFightRecords);
    onEvent(NetCode::S_CHARACTER_UPDATE_ATTR, [this] { updateChallengeTimes(); });
    return true;
}

// Without a player the texts of the layout stay as they are.
void CArenaQualifyingLayer::showOwnRank() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    setText(this, "areaTitle", ResourceUtil::getCityAreaName(player->area));
    fillText(this, "battleTimes", player->fightCount);
    // Split into minutes and seconds: 125 gives 2 and 5. The label is filled but then hidden.
    fillText(this, "battleTimesCD", info_.CDTime / 60, info_.CDTime % 60);
    feature::setShown(find<engine::Label>("battleTimesCD"), false);
    fillText(this, "myRanking", info_.rank);
    fillText(this, "myLeavel", player->armorInfo.level);
    const LadderReward reward = ladderReward(info_.rank, player->armorInfo.level);
    fillText(this, "reward_gold", reward.gold, reward.credit);
}

// The layout says how many opponents there is room for.
void CArenaQualifyingLayer::createRankingPanel() {
    // Panels are numbered from userInfo1. The first number without a panel ends the loop, so
    // opponents beyond the layout's room are left out.
    int number = 0;
    for (const RankInfo& opponent : info_.playerList) {
        const auto panel = findOptional<engine::Widget>("userInfo" + std::to_string(++number));
        if (!panel) break;
        showPicture(*panel, "userImg", opponent.avatar);
        setText(panel.get(), "userRanking",
                languageText("ARENA_QUALIFYING_CHALLENGE_RANKING_INFO", opponent.rank));
        setText(panel.get(), "userName", opponent.name);
        if (const auto name = panel->find<engine::Label>("userName")) name->color = nameColor(opponent.tie);
        setText(panel.get(), "userLeavel", robotLevelText(opponent.armorLevel));
        // The handler holds its own copy of the opponent, as it runs long after the loop. The card
        // is asked for by name, while the id for the challenge is carried over from the ladder's
        // entry.
        feature::onTap(panel, [this, opponent] {
            ask(Question::Enemy, opponent.name,
                [this, id = opponent.playerid](const RankInfo& player) { showCard(id, player); });
        });
    }
}

void CArenaQualifyingLayer::showBattleRecord(const proto::GetChallengeFightRecordResponseData& fights) {
    feature::fillList(
        *this, "recordList", "ArenaQualifyingListItem.json", fights.info(),
        [](engine::Widget& row, const std::string& fight) { setText(&row, "recordLable", fight); });
}

// The player may stand in the own ladder; names are compared to find that out, and then the card
// hides both buttons. The rank is taken from the card, and showFightResultView later compares it
// with the player's own.
void CArenaQualifyingLayer::showCard(const std::string& opponentId, const RankInfo& opponent) {
    const auto player = DataSource::getInstance().getPlayer();
    const bool isMe = player && player->name == opponent.name;
    opponentRank_ = opponent.rank;
    openCard("CommonNewChampionshipVSUI.json", opponent)
        .onTap("confirmChallengeBtn", [this, opponentId] { onClickConfirmChallengeButton(opponentId); })
        .onTap("btn_battle_set",
               [] { PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_SET_BATTLE, -1); })
        .show("confirmChallengeBtn", !isMe)
        .show("btn_battle_set", !isMe);
}

void CArenaQualifyingLayer::onClickConfirmChallengeButton(const std::string& opponentId) {
    constexpr int WillToFight = 5;
    const auto player = DataSource::getInstance().getPlayer();
    // The card closes before the checks, so it is gone whichever way this method ends.
    closePopup();
    if (!player) return;
    // Five is the least that suffices: with 4 the tip for a refill appears, with 5 the challenge
    // goes on.
    if (player->personality_attr < WillToFight) {
        addChild(ConsumeTipUI::createUI(languageText("WORK_ADD_FRIEND_RES_ERROR_TITLE"),
                                        languageText("ERROR_1078"), ModuleId::Arena, ModuleId::CBD,
                                        static_cast<int>(feature::Refill::Personality)));
        return;
    }
    // With no fights left, the number bought so far is asked for; the answer leads to the offer of
    // another one.
    if (player->fightCount <= 0) {
        notify(ArenaNote::GetBoughtChallenges);
        return;
    }
    AnalyticsSdk::event(AnalyticsName, {{"playname", player->name}});
    AnalyticsSdk::beginScene(AnalyticsName);
    notify(ArenaNote::Challenge, &opponentId);
    challenge_.asked();
}

void CArenaQualifyingLayer::showFightResultView(const FightResultData& result) {
    constexpr int ArenaTexts = 16;
    // The result is constant, so the mark goes on a copy. A smaller number is the better rank: 3
    // against 8 sets it, and the result panel then picks the second version of its text.
    FightResultData fight = result;
    if (info_.rank < opponentRank_) fight.enemyRankedBelow = 1;
    challenge_.replay(fight, ArenaTexts, [this] { battleOverSendMsg(); });
}

void CArenaQualifyingLayer::battleOverSendMsg() {
    notify(ArenaNote::GetLadder);
    AnalyticsSdk::endScene(AnalyticsName);
}

void CArenaQualifyingLayer::showAddChallengeTimesDialog(
    const proto::GetRankingBattleAddCountResponseData& bought) {
    constexpr int ArenaChallenges = 7;
    const QVJson offer =
        ConfigManager::getInstance().getConfig(Res::DATA_CONSUME_JSON).getSubDictionary(ArenaChallenges);
    // With a maximum of 10 and 3 bought, 7 are still on offer; with 10 bought just the prompt
    // appears. A negative count is taken as none bought.
    const int most = offer.getItemIntValue("max_count");
    if (bought.count() >= most) {
        feature::showPrompt("ARENA_ADD_MAX_TIMES_INFO", most);
        return;
    }
    openPopup("ArenalConfirmaddBattleTimesUI.json")
        .fill("content", offer.getItemIntValue("need_diamond"))
        .fill("content2", most - std::max(bought.count(), 0))
        .onTap("confirmButton", [this] { sendMsgAddChellengeTimes(); });
}

void CArenaQualifyingLayer::sendMsgAddChellengeTimes() {
    closePopup();
    constexpr auto Feature = DiamondNotEnoughFeatures::ArenaChallenges;
    // Diamonds are checked before the purchase is sent; if they fall short, the tip appears and no
    // request goes out.
    if (TipDiamondNotEnoughUtil::hasEnoughDiamonds(Feature))
        notify(ArenaNote::BuyChallenge);
    else
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, Feature);
}

// Builds the whole text anew from its key, so it doesn't depend on what the label showed before
// and can follow each change of attributes.
void CArenaQualifyingLayer::updateChallengeTimes() {
    if (const auto player = DataSource::getInstance().getPlayer())
        setText(this, "battleTimes", languageText("ARENA_QUALIFYING_CHALLENGE_TIMES", player->fightCount));
}

// The countdown is set to zero even without a player. Whether the label is visible is left alone.
void CArenaQualifyingLayer::updateClearChallengeCDTime() {
    if (const auto player = DataSource::getInstance().getPlayer()) player->delBuff("12", "0");
    setText(this, "battleTimesCD", languageText("ARENA_QUALIFYING_CHALLENGE_COUNT_DOWN", 0, 0));
}
