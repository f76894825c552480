#include "Armor.pb.h"
#include "combat/duplicate/RescueRun.h"
#include "core/constants/NetCode.h"
#include "core/modules/ModuleId.h"
#include "tests/support/GameTest.h"

namespace {

constexpr float FlightAtMost = 7.5, SearchAtMost = 10.5;

class DuplicateTest : public GameTest {
  protected:
    void open(const std::string& fields, const std::string& activity) {
        signIn(R"(name: "Ann" level: 20 )" + fields);
        player().armorInfo.level = 3;
        openPushChannel();
        start(ModuleId::Duplicate);
        tap(activity);
        settle();
    }

    // What the server answers to the next fights of a rescue.
    void decide(int stage, const std::string& winner, const std::string& others = "[]") {
        server().answer(
            "PatrolAvengeRequest",
            std::vector<host::Reply>{
                host::Reply("PatrolAvengeResponse", R"({"id": 201, "grade": )" + std::to_string(stage) + "}"),
                host::Reply("ConvoyAvengePartolResultSM",
                            R"({"fightResult": {"status": 1, "process": [], "winner": ")" + winner +
                                R"("}, "otherResult": )" + others + "}")});
    }
    void fight() {
        settle();
        tap("btn_start_battle");
        settle();
        tick(60);
        tap("battle_result/btn_back");
        settle();
    }
    std::string lastFighters() {
        const auto sent = allSent<proto::PatrolAvengeRequestData>("PatrolAvengeRequest");
        return sent.empty() ? "" : sent.back().otherplayername();
    }
    // Two friends, of whom Cleo comes first.
    void setOffWithFriends() {
        tap("checkTaskBtn");
        tap("initeBtn");
        settle();
        tap("userImgBg1/userImg");
        tap("list/[1]/configmButton");
        tap("userImgBg2/userImg");
        tap("list/[0]/configmButton");
        tap("confirmChallenge");
    }
    // Past the first stage, to the small boss.
    void goToSmallBoss() {
        decide(SmallBoss, "Ann");
        tick(SearchAtMost);
        fight();
        tap("continueBtn");
        tick(SearchAtMost);
        tick(3.1f);
    }
};

const std::string Patroller = "personality_attr: 5 convoyCount: 3 diamond: 10";
const std::string Rescuer = "personality_attr: 30 avengeCount: 1 diamond: 20";

TEST_F(DuplicateTest, EachActivityHasALevelOfItsOwn) {
    signIn("level: 9");
    start(ModuleId::Duplicate);
    EXPECT_FALSE(shown("capital_patrol/iv_levelOpenbg"));
    EXPECT_EQ(text("global_rescue/iv_levelOpenbg/level"), "L10");
    tap("global_rescue");
    settle();
    EXPECT_EQ(asked("GetAddAvengeConvoyCountRequest"), 0u);
    EXPECT_EQ(text("description"), "Reach level 10 to open: Global rescue");
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(DuplicateTest, APatrolFindsAnEnemyAndReturnsToTheEscort) {
    server().answer("GetConvoyProcessRequest", "GetConvoyProcessResponse", R"({"count": 3})");
    open(Patroller, "capital_patrol");
    EXPECT_EQ(text("remainTimes"), "Patrols left today: 3");
    EXPECT_EQ(text("schedulLableValue"), "3. Road pirate");
    tap("beginPatrolBtn");
    EXPECT_FALSE(shown("back_btn"));
    tick(FlightAtMost);
    fight();
    EXPECT_EQ(asked("PatrolRequest"), 1u);
    EXPECT_EQ(asked("GetAddConvoyCountRequest"), 2u);
    EXPECT_TRUE(exists("beginPatrolBtn"));
}

TEST_F(DuplicateTest, ARefusedPatrolReturnsToTheEscort) {
    refuse("PatrolRequest", 1122, "ErrorResponse");
    open(Patroller, "capital_patrol");
    tap("beginPatrolBtn");
    tick(FlightAtMost);
    settle();
    tap("btn_start_battle");
    settle();
    EXPECT_EQ(text("description"), "The patrol failed to start.");
    EXPECT_TRUE(exists("beginPatrolBtn"));
}

TEST_F(DuplicateTest, WhoseFightGetsLostIsNotStuck) {
    server().answer("PatrolAvengeRequest", host::Reply("PatrolAvengeResponse", R"({"grade": 1})"));
    open(Rescuer, "global_rescue");
    tap("checkTaskBtn");
    tap("selfBtn");
    tick(SearchAtMost);
    settle();
    tap("btn_start_battle");
    settle();
    refuse("GetAddAvengeConvoyCountRequest", 1122, "ErrorResponse");
    tick(61);
    settle();
    EXPECT_TRUE(exists("global_rescue"));  // the way back is refused, too
}

TEST_F(DuplicateTest, AnEscortThatHasNotBegunShowsNoEnemy) {
    server().answer("GetConvoyProcessRequest", "GetConvoyProcessResponse", R"({"count": 0})");
    open(Patroller, "capital_patrol");
    EXPECT_FALSE(shown("schedulLableValue"));
    EXPECT_EQ(picture("beginPatrolBtn"), "duplicate_begin_patrol.png");
}

TEST_F(DuplicateTest, ATiredPlayerIsSentToTheBusinessDistrict) {
    open("personality_attr: 4 convoyCount: 1", "capital_patrol");
    tap("beginPatrolBtn");
    tap("tired");
    EXPECT_FALSE(exists("tired"));
    // The tutorial takes no notice, but the patrol does.
    post(NetCode::G_BEGINESCORT);
    tick(FlightAtMost);
    settle();
    tap("btn_start_battle");
    EXPECT_TRUE(shown("back_btn"));
    tap("btn_cost");
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::CBD});
    EXPECT_EQ(asked("PatrolRequest"), 0u);
}

TEST_F(DuplicateTest, EachMorePatrolCostsMoreUntilTheDaysLast) {
    server().answer("GetAddConvoyCountRequest", "GetAddConvoyCountResponse", R"({"count": 3})");
    open("personality_attr: 5 diamond: 24", "capital_patrol");
    tap("beginPatrolBtn");
    tap("addButton");
    EXPECT_EQ(text("content"), "One more patrol today for 20 diamonds?");
    tap("confirmButton");
    settle();
    EXPECT_EQ(text("remainTimes"), "Patrols left today: 1");
    EXPECT_FALSE(exists("buy_attempt"));  // its price has gone up

    tap("addDiamandButton");
    EXPECT_EQ(text("content"), "One more patrol today for 25 diamonds?");
    tap("confirmButton");
    tap("tip2_ui/btn_close");
    EXPECT_EQ(asked("AddConvoyCountRequest"), 1u);

    player().diamond = 25;
    refuse("AddConvoyCountRequest", 1122);
    tap("confirmButton");
    settle();
    EXPECT_EQ(text("remainTimes"), "Patrols left today: 1");
    accept("AddConvoyCountRequest");
    tap("addDiamandButton");
    tap("confirmButton");
    settle();
    EXPECT_EQ(text("remainTimes"), "Patrols left today: 2");
    tap("addDiamandButton");
    EXPECT_FALSE(exists("buy_attempt"));
}

TEST_F(DuplicateTest, ARescueAsksForPersonalityAndAnAttempt) {
    open("personality_attr: 29 avengeCount: 1 diamond: 20", "global_rescue");
    EXPECT_EQ(text("taskName"), "The stolen clockmaker");
    EXPECT_EQ(text("taskArea"), "The old harbour");
    EXPECT_EQ(text("taskLeavel"), "For robots of level 1 to 10");
    tap("checkTaskBtn");
    tap("tired");
    player().personality_attr = 30;
    player().avengeCount = 0;
    tap("checkTaskBtn");
    EXPECT_EQ(text("avenge_content1"), "You have no rescue left today. Get one for 20 diamonds?");
    tap("confirmButton");
    settle();
    EXPECT_EQ(asked("AddAvengeConvoyCountRequest"), 1u);
    player().avengeCount = 1;
    tap("checkTaskBtn");
    EXPECT_NE(text("lableInfo").find("Baron Rust has carried off"), std::string::npos);
    tap("rescue_task/back_btn");
    EXPECT_FALSE(exists("lableInfo"));
}

TEST_F(DuplicateTest, FriendsTakeAndLeaveTheirPlaces) {
    server().answer("GetFriendListRequest", "GetFriendListResponse", R"({"players": [
        {"name": "Ben", "armorLevel": 17}, {"name": "Cleo", "armorLevel": 18}, {"name": "Dora", "armorLevel": 1}]})");
    open(Rescuer, "global_rescue");
    tap("checkTaskBtn");
    tap("initeBtn");
    settle();
    tap("userImgBg2/userImg");
    EXPECT_FALSE(canTouch("list/[1]/configmButton"));  // 15 levels above
    tap("list/[0]/configmButton");
    EXPECT_EQ(text("userImgBg2/nameLable"), "Ben");
    tap("userImgBg3/userImg");
    tap("list/[1]/configmButton");
    EXPECT_EQ(text("userImgBg3/nameLable"), "Dora");
    EXPECT_EQ(text("inivateFrendsNum"), "Friends: 2, reward +50%");
    tap("userImgBg3/cancelButton");
    EXPECT_EQ(text("inivateFrendsNum"), "Friends: 1, reward +25%");
    tap("userImgBg1/userImg");
    EXPECT_EQ(text("list/[0]/playerNameLable"), "Dora");
    tap("list/[0]/userImg");
    settle();
    EXPECT_EQ(sent<proto::GetEnemyInfoRequestData>("GetEnemyInfoRequest").name(), "Dora");
    EXPECT_EQ(text("title_weapon_3"), "Spark pistol");
}

TEST_F(DuplicateTest, TheChatsListOfFriendsIsNotTaken) {
    open(Rescuer, "global_rescue");
    server().push("GetFriendListResponse");
    settle();
    EXPECT_TRUE(exists("checkTaskBtn"));
}

TEST_F(DuplicateTest, TheSquadGoesOnWithoutThoseWhoFell) {
    open(Rescuer, "global_rescue");
    setOffWithFriends();
    decide(1, "Ann", R"([{"name": "Cleo", "flag": 2}, {"name": "Ben", "flag": 1}])");
    tick(SearchAtMost);
    EXPECT_EQ(text("resultContent"), "The old harbour");
    fight();
    EXPECT_EQ(lastFighters(), "Ann,Cleo,Ben");
    EXPECT_EQ(lastSent<proto::PatrolAvengeRequestData>("PatrolAvengeRequest").type(), 2);  // for level 3
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::WentToARescue});
    EXPECT_EQ(text("progressLable"), "Stage 1 of 6 is reached.");
    EXPECT_EQ(text("list/[1]/enenmyName"), "Dock guard");
    EXPECT_EQ(picture("list/[1]/userImg"), "duplicate_player_win.png");
    tap("continueBtn");
    decide(2, "Crane robot");
    tick(SearchAtMost);
    fight();
    EXPECT_EQ(lastFighters(), "Ann,Ben");
    EXPECT_TRUE(exists("checkTaskBtn"));  // lost
}

TEST_F(DuplicateTest, ARefusedFightEndsTheRescue) {
    open(Rescuer, "global_rescue");
    tap("checkTaskBtn");
    tap("selfBtn");
    refuse("FightRecceRequest", 1122, "ErrorResponse");
    tick(SearchAtMost);
    settle();
    EXPECT_TRUE(exists("checkTaskBtn"));
}

TEST_F(DuplicateTest, TheSquadFightsABossInThePlayersOrder) {
    open(Rescuer, "global_rescue");
    setOffWithFriends();
    goToSmallBoss();
    EXPECT_EQ(text("bossName"), "Sergeant Cog");
    EXPECT_EQ(text("bossInfo"), "Takes orders from Baron Rust only.");
    drag("userImgBg1/userImg", "userImgBg3/userImg");
    drag("userImgBg2/userImg", "beginBattle");  // beside all places
    EXPECT_EQ(text("userImgBg1/nameLable") + text("userImgBg2/nameLable") + text("userImgBg3/nameLable"),
              "BenCleoAnn");

    decide(SmallBoss, "Sergeant Cog");
    tap("beginBattle");
    fight();
    EXPECT_EQ(lastFighters(), "Ben");
    drag("userImgBg2/userImg", "userImgBg1/userImg");  // Ben has fought
    EXPECT_EQ(text("userImgBg2/nameLable"), "Cleo");

    decide(BigBoss, "Cleo");
    tap("beginBattle");
    fight();
    EXPECT_EQ(lastFighters(), "Cleo");
    tap("continueBtn");
    tick(SearchAtMost);
    tick(3.1f);
    EXPECT_EQ(text("bossName"), "Baron Rust");
    EXPECT_FALSE(shown("userImgBg3"));

    decide(6, "Ann");
    tap("beginBattle");
    fight();
    EXPECT_TRUE(exists("checkTaskBtn"));  // rescued
}

TEST_F(DuplicateTest, ThePlayersOwnDefeatEndsTheRescue) {
    open(Rescuer, "global_rescue");
    setOffWithFriends();
    goToSmallBoss();
    decide(SmallBoss, "Sergeant Cog");
    tap("beginBattle");
    fight();
    EXPECT_TRUE(exists("checkTaskBtn"));
}

TEST_F(DuplicateTest, TheTaskSuitsTheRobot) {
    signIn();
    struct Case {
        int level, task, least, most;
    };
    for (const auto& [level, task, least, most] : {Case{0, 0, 0, 0}, Case{1, 2, 1, 10}, Case{9, 2, 1, 10},
                                                   Case{10, 3, 10, 19}, Case{100, 4, 20, 29}}) {
        const RescueTask found = rescueTaskFor(level);
        EXPECT_EQ(found.id, task) << level;
        EXPECT_EQ(found.minLevel, least) << level;
        EXPECT_EQ(found.maxLevel, most) << level;
    }
    EXPECT_EQ(enemyName(CapitalPatrol, 0), "");
    EXPECT_EQ(enemyName(CapitalPatrol, 6), "");
}

}  // namespace
