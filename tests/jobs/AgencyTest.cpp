/*
 * Plays the job agency from its doors to a signed contract, against a server whose answers the
 * tests can script. open() signs a player in, starts the Work module and enters through one of the
 * doors; the tests then tap offers and compare the texts shown with the requests that arrived. The
 * last test needs no game and checks the rules for joining directly.
 */
#include "Common.pb.h"
#include "Work.pb.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "jobs/agency/JobOffers.h"
#include "tests/support/GameTest.h"

namespace {

class AgencyTest : public GameTest {
  protected:
    // Answers and refusals that concern the list have to be set before this call, because the
    // offers are requested on entering.
    void open(const std::string& player, const std::string& door) {
        signIn(player);
        start(ModuleId::Work);
        tap(door);
        settle();
    }
    std::vector<host::Request> joins() { return server().requests("JoinEnterpriseRequest"); }
};

TEST_F(AgencyTest, ThePlayerJoinsACityEnterprise) {
    server().answer("CityWorkRecruitRequest", "CityWorkRecruitResponse",
                    R"({"recruitList": [{"id": "3", "skillid": 23, "salary": 240}]})");
    open("area: 1 level: 1", "btn_city");
    EXPECT_EQ(text("list_job/[0]/label_name"), "City sports park");
    EXPECT_EQ(text("list_job/[0]/label_post"), "Towel helper");
    EXPECT_EQ(text("list_job/[0]/label_salary"), "240");
    EXPECT_EQ(text("list_job/[0]/label_sum"), "");

    // Set just before joining, as the expected bytes below contain it.
    DataSource::getInstance().setToken("t");
    tap("list_job/[0]/backGround");
    EXPECT_EQ(text("label_tip"), "Do you want to work for City sports park as a Towel helper?");
    tap("btn_join");
    settle();
    ASSERT_EQ(joins().size(), 1u);
    // Compared byte for byte: the token "t", the player "p1" and the offer's id "3" must arrive in
    // this order.
    EXPECT_EQ(joins()[0].bytes, bytes({0, 0x54, 0, 0x0A, 0x0A, 1, 't', 0x12, 2, 'p', '1', 0x1A, 1, '3'}));
    EXPECT_FALSE(exists("enterprise_info"));
    EXPECT_EQ(text("label_up_text"), "You have a new job: City sports park");
    // A city enterprise has no boss to name; a private one fills this label.
    EXPECT_EQ(text("label_sub"), "");

    tap("up_ui");
    EXPECT_FALSE(exists("up_ui"));
    tap("btn_back");
    EXPECT_TRUE(exists("btn_city"));
}

TEST_F(AgencyTest, ARefusalIsToldAndChangesNothing) {
    refuse("JoinEnterpriseRequest", 1026);
    open("area: 1", "btn_city");
    tap("list_job/[0]/nameback");
    EXPECT_EQ(text("label_desc"), "Every sign and poster of the city is drawn here.");
    tap("btn_join");
    settle();
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    EXPECT_FALSE(exists("up_ui"));
    tap("list_job/[0]/backGround");  // touches work again
    EXPECT_TRUE(exists("enterprise_info"));
}

TEST_F(AgencyTest, PrivateOffersAreSortedByTheirSkill) {
    open("area: 1 level: 4", "btn_private");
    // A function, so that the rows are counted anew after a change of tab.
    const auto offers = [&] { return rows("list_job"); };
    EXPECT_EQ(offers(), 0);
    // The chosen tab takes no touches. Tapping the other one frees it and shows that skill's
    // offers.
    EXPECT_FALSE(canTouch("img_1"));
    tap("img_2");
    EXPECT_TRUE(canTouch("img_1"));
    ASSERT_EQ(offers(), 1);
    EXPECT_EQ(text("list_job/[0]/label_name"), "Ada & Sons");
    EXPECT_EQ(text("list_job/[0]/label_sum"), "3");

    tap("list_job/[0]/nameback");
    settle();
    // The details of a private offer come from a request of their own, hence the settle() before
    // the texts are read.
    EXPECT_EQ(server()
                  .requests("GetEnterpriseInfoRequest")[0]
                  .as<proto::GetEnterpriseInfoRequestData>()
                  .enterpriseid(),
              "p9:1");
    EXPECT_EQ(text("label_desc"), "Its business needs: Logic");
    EXPECT_EQ(text("label_area_value"), "West district");
    EXPECT_EQ(text("label_up_value"), "Not listed on the stock market");
    tap("btn_join");
    settle();
    EXPECT_EQ(text("label_sub"), "Your boss: Ada");
}

TEST_F(AgencyTest, PrivateOffersOpenWithTheLevel) {
    // One level short of the 4 required. The door refuses by itself, without asking the server.
    open("level: 3", "btn_private");
    EXPECT_EQ(text("description"), "Reach level 4 to open: Private job offers");
    EXPECT_EQ(asked("WorkRecruitRequest"), 0u);
    EXPECT_TRUE(shown("iv_levelOpenbg"));
}

TEST_F(AgencyTest, WithoutOffersTheListIsEmpty) {
    server().answer("CityWorkRecruitRequest", "CityWorkRecruitResponse", R"({"recruitList": []})");
    open("", "btn_city");
    EXPECT_EQ(rows("list_job"), 0);
    tap("return_home_btn");
    EXPECT_TRUE(modules().empty());
}

TEST(JobOffers, TheFirstObstacleToAJobIsTold) {
    struct Case {
        int area;
        const char* work;
        int level;
        const char* enterprise;
        const char* expected;
    };
    // The order of the checks shows where several obstacles meet. With area 0 the area is told
    // although the player also has a job; with area 1 and job "3" the job is told before the low
    // level. Without a job, given as "0" or "", level 3 fails for the private "p9:1" and level 4
    // passes. The city's "3" takes a player of level 1.
    const Case cases[] = {
        {0, "3", 1, "p9:1", "ERROR_1136"},
        {1, "3", 1, "p9:1", "ERROR_1042"},
        {1, "0", 3, "p9:1", "ERROR_1030"},
        {1, "", 4, "p9:1", ""},
        {1, "0", 1, "3", ""},
    };
    for (const Case& entry : cases) {
        proto::Player fields;
        fields.set_area(static_cast<proto::Area>(entry.area));
        fields.set_work(entry.work);
        fields.set_level(entry.level);
        EXPECT_EQ(joinObstacle(CPlayer(fields), entry.enterprise), entry.expected)
            << entry.area << " " << entry.work << " " << entry.level << " " << entry.enterprise;
    }
}

}  // namespace
