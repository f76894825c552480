#include "Assn.pb.h"
#include "Company.pb.h"
#include "combat/raid/RaidRules.h"
#include "core/constants/NetCode.h"
#include "core/modules/ModuleId.h"
#include "core/net/Holds.h"
#include "tests/support/GameTest.h"

namespace {

class RaidTest : public GameTest {
  protected:
    void openCompanies() {
        signIn(R"(name: "Ann" level: 10)");
        openPushChannel();
        start(ModuleId::Provocative);
        tap("mech_attackers");
        tap("confirmButton");
        EXPECT_EQ(text("areaButton3"), "North district");
        tap("areaButton3");
        settle();
    }
    // As the server tells it.
    void hasRaided() {
        server().push(
            "AddBuffResponse",
            R"({"id": "p1", "buff": {"casterid": "p1", "spellid": "172", "time": 9, "itemid": "0"}})");
        settle();
    }
    void playFight() {
        settle();
        tick(60);
        tap("battle_result/btn_back");
    }
};

TEST_F(RaidTest, ARaiderWhoIsCaughtLearnsItAfterTheFight) {
    openCompanies();
    EXPECT_EQ(server()
                  .requests("GetBrigandageEnterpriseListByAreaRequest")
                  .at(0)
                  .as<proto::GetBrigandageEnterpriseListByAreaRequestData>()
                  .area(),
              3);
    EXPECT_EQ(rows("list_job"), 2);
    tap("img_2");
    EXPECT_EQ(text("list_job/[0]/companyName"), "Paper moon press");
    tap("list_job/[0]/configmButton");
    settle();
    EXPECT_EQ(sent<proto::RaidRequestData>("RaidRequest").enterpriseid(), "Paper moon press");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::RaidedACompany});

    hasRaided();
    tick(60);
    EXPECT_EQ(text("label_content"), "You broke into Paper moon press.");
    tap("battle_result/btn_back");
    tap("raid_police");
    EXPECT_EQ(text("remainTimeLable"), "Raids left today: 0");
    tap("confirmButton");
    EXPECT_EQ(text("description"), "Your robot has raided today. Come back tomorrow.");
    EXPECT_FALSE(exists("areaButton1"));
}

TEST_F(RaidTest, ARaiderWhoEscapesStaysAtTheList) {
    server().answer("RaidRequest", std::vector<host::Reply>{host::Reply("ServerResponse"),
                                                            host::Reply("RaidResultSM", R"({"police": 0})")});
    openCompanies();
    tap("list_job/[0]/configmButton");
    playFight();
    EXPECT_FALSE(exists("raid_police"));

    hasRaided();
    tap("list_job/[0]/configmButton");
    settle();
    EXPECT_EQ(asked("RaidRequest"), 1u);
}

TEST_F(RaidTest, ARaiderMayLeaveBeforeTheFightAndGetsTipsAgain) {
    accept("RaidRequest");
    openCompanies();
    tap("list_job/[0]/configmButton");
    settle();
    EXPECT_TRUE(isWaiting());
    server().push("BrigandageSM");
    settle();
    post(NetCode::G_NET_LEVEL_UP);
    tick(1);
    EXPECT_FALSE(exists("up_ui"));  // it would cover the fight
    tap("return_home_btn");
    tick(1);
    EXPECT_TRUE(exists("up_ui"));
}

TEST_F(RaidTest, ARefusedRaidIsToldAndChangesNothing) {
    refuse("RaidRequest", 1026);
    openCompanies();
    tap("list_job/[0]/configmButton");
    settle();
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    post(NetCode::G_NET_LEVEL_UP);
    tick(1);
    EXPECT_TRUE(exists("up_ui"));  // tips are shown again
}

TEST_F(RaidTest, BeginnersAreTurnedAway) {
    signIn("level: 9");
    start(ModuleId::Provocative);
    tap("mech_attackers");
    EXPECT_FALSE(exists("confirmButton"));
    EXPECT_TRUE(exists("description"));
}

TEST(RaidRules, OfferSixCompaniesOfTheTradeThatWereNotRaidedTooOften) {
    std::vector<RaidTarget> all;
    for (int day = 0; day < 5; ++day) all.push_back({.id = std::to_string(day), .day = day, .skillType = 1});
    all.push_back({.id = "other", .skillType = 2});
    for (int i = 0; i < 5; ++i) all.push_back({.id = "x", .skillType = 1});
    std::string ids;
    for (const RaidTarget& target : offeredTargets(all, 1)) ids += target.id;
    EXPECT_EQ(ids, "012xxx");
    EXPECT_TRUE(offeredTargets(all, 3).empty());
}

}  // namespace
