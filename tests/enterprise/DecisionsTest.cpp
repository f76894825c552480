#include "Company.pb.h"
#include "tests/enterprise/ManageTest.h"

namespace {

class DecisionsTest : public ManageTest {
  protected:
    void open(int tacticInForce, int logic) {
        player().logic_attr = logic;
        answerCompany(R"(, "tactics": )" + std::to_string(tacticInForce));
        server().answer("TacticsGetAdvertisementCountRequest", "TacticsGetAdvertisementCountResponse",
                        R"({"price1": 5000, "area": 1, "all": 7})");
        openManagement(3);
    }
    void choose(int tactic) {
        tap("itme_bg_" + std::to_string(tactic));
        settle();
    }
};

TEST_F(DecisionsTest, AStrategyIsAdoptedAtOnceWhenThereIsNone) {
    open(0, 80);
    choose(4);
    EXPECT_EQ(sent<proto::TacticsInfoRequestData>("TacticsInfoRequest").tactics(), "4");
    EXPECT_EQ(text("strategy_page/attr_value_2"), "5");
    refuse("TacticsSettingRequest", 1026);
    tap("btn_comfrim_select");
    settle();
    EXPECT_FALSE(exists("strategy_adopted"));

    accept("TacticsSettingRequest");
    tap("btn_comfrim_select");
    settle();
    EXPECT_EQ(allSent<proto::TacticsSettingRequestData>("TacticsSettingRequest").at(1).tactics(), "4");
    EXPECT_EQ(text("strategy_adopted/lab_description"), "From now on: Staff outings");
    tap("strategy_adopted");
    EXPECT_FALSE(canTouch("btn_comfrim_select"));
    tap("strategy_page/btn_back");
    EXPECT_EQ(picture("img_select_4"), "cm_description_ok.png");
}

TEST_F(DecisionsTest, PostersReplaceAStrategyOnlyAfterAQuestion) {
    open(3, 80);
    EXPECT_EQ(picture("img_select_3"), "cm_description_ok.png");
    choose(3);
    EXPECT_FALSE(canTouch("btn_comfrim_select"));
    tap("strategy_page/btn_back");

    choose(1);
    tap("btn_confrimPosterAD");
    EXPECT_EQ(text("change_tactic_dialog/lab_description"),
              "Your company has \"Evening courses\" now. That will end.");
    tap("change_tactic_dialog/btn_confrim");
    settle();
    EXPECT_EQ(text("posters_up/lab_description"), "No district: your posters hang in 7 places");
    tap("posters_up");
    settle();
    EXPECT_EQ(asked("TacticsGetAdvertisementCountRequest"), 2u);
    EXPECT_FALSE(canTouch("btn_confrimPosterAD"));
    EXPECT_FALSE(exists("posters_page:2"));
    tap("posters_page/btn_back");
    EXPECT_EQ(picture("img_select_1"), "cm_description_ok.png");
    EXPECT_NE(picture("img_select_3"), "cm_description_ok.png");
}

TEST_F(DecisionsTest, TooLittleLogicLeadsToTheBusinessDistrict) {
    open(3, 79);
    choose(2);
    tap("btn_comfrim_select");
    tap("change_tactic_dialog/btn_confrim");
    EXPECT_TRUE(exists("logic_dialog"));
    tap("logic_dialog");
    tap("strategy_page/btn_back");

    choose(1);
    tap("btn_confrimPosterAD");
    EXPECT_FALSE(exists("change_tactic_dialog"));
    refuse("GetEnterpriseListRequest", 1026, "ErrorResponse");
    tap("logic_dialog/btn_confrim");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Manage});  // the district is closed

    server().answer("GetEnterpriseListRequest", "GetEnterpriseListResponse", "{}");
    tap("logic_dialog/btn_confrim");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::CBD});
    EXPECT_EQ(asked("TacticsSettingRequest") + asked("TacticsAdvertisementRequest"), 0u);
}

TEST_F(DecisionsTest, PostersMustBePaidFor) {
    player().gold = 4999;
    open(0, 80);
    choose(1);
    tap("btn_confrimPosterAD");
    settle();
    EXPECT_EQ(asked("TacticsAdvertisementRequest"), 0u);
    player().gold = 5000;
    tap("btn_confrimPosterAD");
    settle();
    EXPECT_EQ(asked("TacticsAdvertisementRequest"), 1u);
}

}  // namespace
