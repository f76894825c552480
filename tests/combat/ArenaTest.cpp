#include "Abattoir.pb.h"
#include "Armor.pb.h"
#include "combat/arena/ArenaRules.h"
#include "core/constants/NetCode.h"
#include "core/modules/ModuleId.h"
#include "core/net/Holds.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

constexpr int Sunday = 3, Monday = 4;

class ArenaTest : public GameTest {
  protected:
    void open(const std::string& player, const std::string& door = "qualifyingButton") {
        signIn(player);
        openPushChannel();
        start(ModuleId::Arena);
        tap(door);
        settle();
    }
    // Opens the card of an opponent and takes up the fight.
    void challenge(const std::string& row) {
        tap(row);
        settle();
        tap("confirmChallengeBtn");
        settle();
    }
    bool tipsAreShown() {
        post(NetCode::G_NET_LEVEL_UP);
        tick(1);
        return exists("up_ui");
    }
};

const std::string Fighter = R"(name: "Ann" area: 1 personality_attr: 5 fightCount: 3 diamond: 100)";

TEST_F(ArenaTest, TheLadderShowsAsManyOpponentsAsThereIsRoomFor) {
    server().answer("GetPlayerRankingBattleInfoRequest", [](const host::Request&) {
        proto::GetPlayerRankingBattleInfoResponseData reply;
        reply.set_rank(999);
        for (int rank = 1; rank <= 9; ++rank) {
            auto& player = *reply.add_playerlist();
            player.set_name("Player " + std::to_string(rank));
            player.set_rank(rank);
            player.set_tie(rank * 2);
        }
        return host::Answer(reply);
    });
    open(Fighter);
    EXPECT_EQ(text("areaTitle"), "East district");
    EXPECT_EQ(text("battleTimes"), "Challenges left: 3");
    EXPECT_EQ(text("reward_gold"), "Today's reward: 120 gold, 10 credit");  // of a rank without one
    EXPECT_EQ(text("userInfo6/userName"), "Player 6");
    EXPECT_EQ(text("userInfo6/userRanking"), "Rank 6");
    EXPECT_EQ(find<engine::Label>("userInfo2/userName")->color, nameColor(4));
    EXPECT_EQ(text("recordList/[1]/recordLable"), "Nell beat you.");
}

TEST_F(ArenaTest, AChallengeIsReplayedAndLeadsToTheNewLadder) {
    server().answer("GetEnemyInfoRequest", "GetEnemyInfoResponse", R"({"name": "Otto", "rank": 9})");
    open(Fighter);
    tap("userInfo3");
    settle();
    EXPECT_EQ(sent<proto::GetEnemyInfoRequestData>("GetEnemyInfoRequest").name(), "Otto");
    EXPECT_EQ(text("opponent_card/weapon_name3"), "Spark pistol");
    tap("btn_battle_set");
    tap("set_battle/btn_back");

    tap("confirmChallengeBtn");
    settle();
    EXPECT_EQ(sent<proto::ChallengeOKRequestData>("ChallengeOKRequest").enemyid(), "Otto");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::FoughtInTheArena});
    EXPECT_FALSE(tipsAreShown());  // they would cover the replay

    tick(60);
    EXPECT_EQ(text("label_content"), "You beat Otto, who ranks below you. Your rank is safe.");
    EXPECT_EQ(asked("GetPlayerRankingBattleInfoRequest"), 1u);
    tap("battle_result/btn_back");
    settle();
    EXPECT_EQ(asked("GetPlayerRankingBattleInfoRequest"), 2u);
    EXPECT_TRUE(tipsAreShown());
}

TEST_F(ArenaTest, ThePlayerWaitsForTheFightHoweverTheServersMessagesCome) {
    accept("ChallengeOKRequest");
    open(Fighter);
    player().taskId = 3;  // which the challenge completes
    challenge("userInfo1");
    EXPECT_EQ(asked("TigerTaskUpdateCompleteRequest"), 1u);
    EXPECT_TRUE(isWaiting());
    server().push("ChallengeMsgSM");
    settle();
    EXPECT_FALSE(isWaiting());
    EXPECT_FALSE(tipsAreShown());
    tick(60);
    tap("battle_result/btn_back");
    settle();

    server().disturb("ChallengeOKRequest", host::Fault::Hold);
    tap("userInfo1");
    settle();
    tap("confirmChallengeBtn");
    ASSERT_TRUE(server().waitFor("ChallengeOKRequest", 2));
    server().push("ChallengeMsgSM");
    while (server().busy()) tick(0.02f);
    tick(0.1f);
    EXPECT_TRUE(exists("img_vs"));
    server().release();
    settle();
    EXPECT_FALSE(isWaiting());
    tick(60);
    tap("battle_result/btn_back");
    settle();

    challenge("userInfo1");
    tick(59);
    EXPECT_TRUE(isWaiting());
    tick(2);
    EXPECT_EQ(text("description"), "There is no news of the fight. Try again later.");
    EXPECT_TRUE(tipsAreShown());
}

TEST_F(ArenaTest, ARefusedChallengeLeavesTheLadderAsItWas) {
    open(Fighter);
    for (const char* refusal : {"ServerResponse", "ErrorResponse"}) {
        refuse("ChallengeOKRequest", 1123, refusal);
        challenge("userInfo1");
        EXPECT_EQ(text("description"), "You can't buy more arena challenges today.");
        EXPECT_TRUE(tipsAreShown());
        tap("up_ui");
    }
    tap("back_btn");
    EXPECT_TRUE(exists("qualifyingButton"));
}

TEST_F(ArenaTest, NobodyChallengesThemselves) {
    server().answer("GetEnemyInfoRequest", "GetEnemyInfoResponse", R"({"name": "Ann"})");
    open(Fighter);
    tap("userInfo1");
    settle();
    EXPECT_FALSE(shown("confirmChallengeBtn"));
    EXPECT_FALSE(shown("btn_battle_set"));
    tap("opponent_card");
    EXPECT_FALSE(exists("opponent_card"));
}

TEST_F(ArenaTest, ATiredPlayerIsSentToTheBusinessDistrict) {
    open(R"(name: "Ann" personality_attr: 4 fightCount: 3)");
    challenge("userInfo1");
    EXPECT_EQ(asked("ChallengeOKRequest"), 0u);
    EXPECT_EQ(text("tip_info"), "Your personality is too low.");
    refuse("GetEnterpriseListRequest", 1026, "ErrorResponse");
    tap("tip3_ui/btn_confirm");
    settle();
    tap("back_btn");  // the ladder is still usable
    tap("qualifyingButton");
    settle();
    server().answer("GetEnterpriseListRequest", host::Reply("GetEnterpriseListResponse"));
    challenge("userInfo1");
    tap("tip3_ui/btn_confirm");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::CBD});
}

TEST_F(ArenaTest, WhoHasNoChallengeLeftMayBuyOne) {
    server().answer("GetRankingBattleAddCountRequest", "GetRankingBattleAddCountResponse", R"({"count": 2})");
    open(R"(name: "Ann" personality_attr: 5 diamond: 9)");
    challenge("userInfo1");
    EXPECT_EQ(asked("ChallengeOKRequest"), 0u);
    EXPECT_EQ(text("content"), "One more challenge for 10 diamonds?");
    EXPECT_EQ(text("content2"), "You can buy 3 more today.");
    tap("confirmButton");
    settle();
    EXPECT_EQ(asked("RankingBattleAddCountRequest"), 0u);
    tap("tip2_ui/btn_close");

    player().diamond = 10;
    tap("addTimesButton");
    settle();
    server().answer(
        "RankingBattleAddCountRequest",
        std::vector<host::Reply>{host::Reply("ServerResponse"), attributeChange("fightCount", 1)});
    tap("confirmButton");
    settle();
    EXPECT_EQ(asked("RankingBattleAddCountRequest"), 1u);
    EXPECT_EQ(text("battleTimes"), "Challenges left: 1");

    server().answer("GetRankingBattleAddCountRequest", "GetRankingBattleAddCountResponse", R"({"count": 5})");
    tap("addTimesButton");
    settle();
    EXPECT_EQ(text("description"), "You can buy only 5 challenges a day.");
    EXPECT_FALSE(exists("buy_challenges"));
}

TEST_F(ArenaTest, TheBestOfTheCityAreShownDuringTheWeek) {
    setClock(10, 0, 0, Monday);
    open(Fighter, "competitionButton");
    EXPECT_EQ(text("userInfo1/userName"), "Ada(East district)");
    EXPECT_EQ(text("userInfo1/userLeavel"), "Robot level 20");
    EXPECT_FALSE(shown("championDetail"));
    EXPECT_EQ(text("userInfo2/userName"), "East district");
    EXPECT_EQ(text("userInfo2/userLeavel"), "Ben");
    tap("userView3");
    EXPECT_EQ(text("champion_card/userName"), "Dora");
    tap("champion_card");
    tap("btn_chamption");
    EXPECT_TRUE(exists("champion_reward"));
}

TEST_F(ArenaTest, OnSundayTheMatchesAreAnnounced) {
    setClock(17, 59, 0, Sunday);
    open(R"(name: "Cleo")", "competitionButton");
    EXPECT_EQ(text("beginTimesLable"), "The semifinals begin in 2 hours 3 minutes");
    EXPECT_EQ(text("userInfo4/userNameLable"), "Dora");
    EXPECT_FALSE(shown("userInfo1/setButton"));
    tap("userInfo3/setButton");
    tap("set_battle/btn_back");
    tap("userInfo1");
    settle();
    EXPECT_EQ(text("champion_card/userName"), "Ada");
    tap("champion_card");

    tap("back_btn");
    setClock(18, 30, 0, Sunday);
    tap("competitionButton");
    settle();
    EXPECT_EQ(text("beginTimesLable"), "The final begins in 2 hours 3 minutes");
}

TEST_F(ArenaTest, WhenTheMatchesEndMeanwhileTheBestAreShown) {
    setClock(18, 59, 0, Sunday);
    signIn(Fighter);
    start(ModuleId::Arena);
    tap("competitionButton");
    setClock(19, 0, 0, Sunday);
    settle();
    EXPECT_EQ(asked("ContendBattleVSInfoRequest"), 1u);
    EXPECT_TRUE(exists("champions"));
}

TEST(ArenaRules, MatchesAreOnSundays) {
    EXPECT_EQ(matchAt(0, 0), Match::Semifinals);
    EXPECT_EQ(matchAt(0, 17), Match::Semifinals);
    EXPECT_EQ(matchAt(0, 18), Match::Final);
    EXPECT_EQ(matchAt(0, 19), Match::None);
    EXPECT_EQ(matchAt(1, 10), Match::None);
}

TEST(ArenaRules, WinnersComeFirstInTheFinal) {
    ChampionshipVSInfo info{.vsList = {{"A", "B"}, {"C", "D"}}};
    for (const char* name : {"A", "B", "C", "D"}) info.playerList.push_back({.name = name});
    const auto names = [&](Match match) {
        std::string all;
        for (const RankInfo& player : contenders(info, match)) all += player.name;
        return all;
    };
    EXPECT_EQ(names(Match::Semifinals), "ABCD");
    EXPECT_EQ(names(Match::Final), "ACBD");
    info.vsList.push_back({"A", "D"});
    EXPECT_EQ(names(Match::Semifinals), "AABCDD");
}

}  // namespace
