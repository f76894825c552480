#include "Assn.pb.h"
#include "engine/ui/Widgets.h"
#include "league/fight/FightEvening.h"
#include "tests/league/LeagueGame.h"

namespace {

class LeagueFightTest : public LeagueGame {
  protected:
    void openFight(const std::string& fields = "name: 'Ann' assn: 1") {
        open(fields);
        tap("enter_league");
        tapAndWait("league_battle");
    }
    // The battlefield, on which nothing has happened yet.
    void openBattlefield(const std::string& fields = "name: 'Ann' assn: 1") {
        server().answer("EnterBattleRequest", {host::Reply("EnterBattleResponse")});
        setClock(20, 10);
        openFight(fields);
        tapAndWait("enterBattleBtn");
        EXPECT_EQ(taskEvents(), std::vector{TaskEvent::FoughtForTheLeague});
    }
    void push(const std::string& name, const std::string& json) {
        server().push(name, json);
        settle();
    }
    // A fight of Ann's against Otto is fought, and its replay closed.
    void fight(const std::string& winner, const std::string& sides = R"(, "ourInfo": {"name": "Ann"})") {
        push("FightResultSM", R"({"status": 1, "winner": ")" + winner + R"(", "process": [])" + sides + "}");
        tick(60);
        tap("battle_result/btn_back");
    }
};

TEST_F(LeagueFightTest, TheTimeDecidesWhichFightsAreShown) {
    const struct {
        int hour, minute, second;
        bool own;
    } cases[] = {{19, 29, 59, false}, {19, 30, 0, true}, {20, 59, 59, true}, {21, 0, 0, false}};
    for (const auto& [hour, minute, second, own] : cases)
        EXPECT_EQ(isFightEvening(hour * 3600 + minute * 60 + second), own) << hour << ":" << minute;

    setClock(12, 0);
    openFight();
    EXPECT_EQ(asked("GetMyAssnVsInfoRequest"), 0u);
    EXPECT_EQ(picture("leagueImg4"), "sincere_gentleman_league_tip.png");
    EXPECT_EQ(text("LeaguePeople4"), "87");
    EXPECT_TRUE(shown("leagueImg4/WinImgTip"));
    EXPECT_FALSE(shown("leagueImg3/WinImgTip"));
    tap("backBtn");
    EXPECT_TRUE(exists("league_battle"));
}

TEST_F(LeagueFightTest, TheBattlefieldOpensForAnHour) {
    setClock(19, 45);
    openFight("assn: 2");
    EXPECT_EQ(text("ourBg/LeagueName"), "Easy Life");  // listed second
    EXPECT_EQ(text("ourBg/LeaguePeople"), "98");
    EXPECT_EQ(text("enermyBg/LeagueName"), "Mecha Impact");

    const auto enter = find<engine::Button>("enterBattleBtn");
    const struct {
        int hour, minute, second;
        const char* left;
        bool begun, open;
    } cases[] = {{19, 45, 0, "15 min 00 s", false, false},
                 {20, 0, 0, "60 min 00 s", true, true},
                 {21, 0, 0, "0 min 00 s", true, true},
                 {21, 0, 1, "0 min 00 s", true, false}};
    server().disturb("GetAssnVsInfoRequest", host::Fault::Hold);  // asked for when the hour is over
    for (const auto& [hour, minute, second, left, begun, open] : cases) {
        setClock(hour, minute, second);
        tick(1);
        EXPECT_EQ(text("remainTimeLable"), left);
        EXPECT_EQ(shown("endLablestatus"), begun) << left;
        EXPECT_EQ(enter->touchable(), open) << left;
    }
    ASSERT_TRUE(server().waitFor("GetAssnVsInfoRequest"));
    server().release();
    settle();
    EXPECT_EQ(asked("GetAssnVsInfoRequest"), 1u);
    EXPECT_TRUE(exists("league_results"));
}

TEST_F(LeagueFightTest, WhoHasLostTonightMayNotReturn) {
    setClock(20, 10);
    openFight();
    player().addBuff(effect("11"));
    tapAndWait("enterBattleBtn");
    EXPECT_EQ(text("description"), "You have lost your fight tonight. Come back tomorrow.");
    EXPECT_EQ(asked("EnterBattleRequest"), 0u);
    tap("setButton");
    EXPECT_TRUE(exists("set_battle"));
}

TEST_F(LeagueFightTest, ALeagueWithoutOpponentStaysWhereItIs) {
    server().answer("GetMyAssnVsInfoRequest", "GetMyAssnVsInfoResponse", R"({"info": [{"assn": "1"}]})");
    setClock(20, 10);
    openFight();
    EXPECT_EQ(text("description"), "Your league has no opponent tonight.");
    tapAndWait("league_battle");  // while the prompt still floats
    tapAndWait("backBtn");
    EXPECT_TRUE(exists("enter_league"));
}

TEST_F(LeagueFightTest, TheBattlefieldTellsWhatHappensTheNewestFirst) {
    openBattlefield();
    EXPECT_EQ(text("ourLeague/onLineLeaguePeople"), "3");
    push("EnterBattleSM", R"({"assn": "1", "name": "Nell"})");
    push("ExitBattleSM", R"({"assn": "2", "name": "Hugo %s"})");
    push("WinAssnBattleSM", R"({"assn": "2", "winner": "Otto", "loser": "Nell"})");
    EXPECT_EQ(text("messageLable1"), "Otto of your opponents has beaten Nell.");
    EXPECT_EQ(text("messageLable2"), "Hugo %s of your opponents has left.");
    EXPECT_EQ(text("messageLable3"), "Nell has come to help your league.");
    EXPECT_EQ(text("ourLeague/onLineLeaguePeople"), "4");
    EXPECT_EQ(text("enemyLeague/onLineLeaguePeople"), "2");
    EXPECT_EQ(text("enemyLeague/winTimesLable"), "5");

    for (int i = 0; i < 5; ++i) push("EnterBattleSM", R"({"assn": "1", "name": "Ida"})");
    EXPECT_EQ(text("messageLable7"), "Hugo %s of your opponents has left.");
    player().assnFightGold = 300;
    tick(1);
    EXPECT_EQ(text("getGoldValueLable"), "Gold earned: 300");
}

TEST_F(LeagueFightTest, WhoLosesLearnsAfterTheReplayThatTheyMustLeave) {
    openBattlefield();
    fight("Ann");
    fight("Ann", "");
    EXPECT_EQ(text("messageLable1"), " ");
    fight("Otto");
    EXPECT_EQ(text("messageLable1"), "You have lost and must leave the battlefield.");
}

TEST_F(LeagueFightTest, AResultThatOvertakesTheWayInIsShownThere) {
    server().answer("EnterBattleRequest", {host::Reply("EnterBattleResponse")});
    server().disturb("EnterBattleRequest", host::Fault::Hold);
    setClock(20, 10);
    openFight();
    tap("enterBattleBtn");
    ASSERT_TRUE(server().waitFor("EnterBattleRequest"));
    server().push("FightResultSM", R"({"status": 1, "winner": "Otto", "process": []})");
    ASSERT_TRUE(server().waitFor("PlayerReceivedCM"));
    tick(1);
    server().release();
    settle();
    tick(60);
    tap("battle_result/btn_back");
    EXPECT_EQ(text("messageLable1"), "You have lost and must leave the battlefield.");
}

TEST_F(LeagueFightTest, LeavingTheBattlefieldLeadsBackByTheClock) {
    openBattlefield();
    refuse("ExitBattleRequest", 1174);
    tapAndWait("backBtn");
    EXPECT_TRUE(exists("league_battlefield"));
    accept("ExitBattleRequest");
    tapAndWait("backBtn");
    EXPECT_TRUE(exists("league_fight"));
}

TEST_F(LeagueFightTest, TheBattlefieldEndsWithTheHour) {
    openBattlefield();
    setClock(20, 59, 59);
    tick(2);
    tick(3);
    settle();
    EXPECT_EQ(asked("GetAssnVsInfoRequest"), 1u);
    EXPECT_TRUE(exists("league_results"));
}

}  // namespace
