#include "Company.pb.h"
#include "engine/ui/Widgets.h"
#include "enterprise/manage/CompanyRules.h"
#include "tests/enterprise/ManageTest.h"

namespace {

class DailyBusinessTest : public ManageTest {
  protected:
    void open(const std::string& figures) {
        server().answer("TacticsDailyManageRequest", "TacticsDailyManageResponse",
                        R"({"people": 3, "tomorrowPeople": 1, "price": 2600)" + figures + "}");
        openManagement(2);
    }
    bool isUsable(const std::string& button) {
        const auto found = find<engine::Widget>(button);
        return found->touchable() && found->bright;
    }
};

TEST(CompanyRulesTest, ThePriceMovesInHundredths) {
    CompanyLevel level;
    level.priceMin = 100;
    level.priceMax = 350;
    EXPECT_EQ(priceAt(0, level), 100);
    EXPECT_EQ(priceAt(33, level), 182);
    EXPECT_EQ(priceAt(100, level), 350);
}

TEST_F(DailyBusinessTest, ShowsTheFiguresOfTheDay) {
    open(R"(, "level": 2, "upgradeDay": 1)");
    EXPECT_EQ(text("lab_staff_num"), "Staff today: 3 of 10");
    EXPECT_EQ(text("lab_staff_can"), "Still wanted: 6");
    EXPECT_EQ(text("lab_up_day"), "Days to the upgrade: 1");
    EXPECT_FALSE(shown("lab_price_day"));
    EXPECT_FALSE(isUsable("btn_4"));
    EXPECT_TRUE(isUsable("btn_6"));

    tap("btn_3");
    EXPECT_EQ(text("next_level/lab_title_level"), "The company on level 3");
    EXPECT_EQ(text("next_level/lab_price"), "A visit costs 3200 to 4800");
    tap("next_level");
    tap("btn_5");
    const auto table = find("price_table/bg");
    ASSERT_EQ(table->children().size(), 4u);
    const auto ours = std::dynamic_pointer_cast<engine::Label>(table->children()[1]);
    EXPECT_EQ(ours->text(), "Level 2: 2800 to 3800 gold");
    EXPECT_EQ(ours->color, (engine::Color{255, 255, 0}));
    tap("price_table");
    EXPECT_FALSE(exists("price_table"));

    tap("btn_back");
    settle();
    EXPECT_TRUE(exists("company_management"));
}

TEST_F(DailyBusinessTest, TheCompanyIsUpgradedOnce) {
    open(R"(, "level": 1)");
    tap("btn_4");
    settle();
    EXPECT_FALSE(isUsable("btn_4"));
    EXPECT_EQ(asked("TacticsDailyUpgradeRequest"), 1u);
    tap("btn_5");  // nothing waits
    EXPECT_TRUE(exists("price_table"));
}

TEST_F(DailyBusinessTest, TheTopLevelHasNoNext) {
    open(R"(, "level": 4)");
    EXPECT_FALSE(isUsable("btn_4"));
    tap("btn_3");
    EXPECT_FALSE(exists("next_level"));
}

TEST_F(DailyBusinessTest, RecruitmentOpensAndCloses) {
    open(R"(, "level": 1, "devices": 0)");
    const auto lastType = [this] {
        return server()
            .requests("TacticsDailySetRecruitRequest")
            .back()
            .as<proto::TacticsDailySetRecruitRequestData>()
            .type();
    };
    EXPECT_FALSE(shown("lab_staff_ing"));
    tap("img_btn_1");
    EXPECT_TRUE(shown("lab_staff_ing"));
    settle();
    EXPECT_EQ(lastType(), "1");

    for (const char* refusal : {"ServerResponse", "ErrorResponse"}) {
        refuse("TacticsDailySetRecruitRequest", 1026, refusal);
        server().disturb("TacticsDailySetRecruitRequest", host::Fault::Repeat);
        tap("img_btn_1");
        EXPECT_FALSE(shown("lab_staff_ing"));
        settle();
        EXPECT_EQ(lastType(), "0");
        EXPECT_TRUE(shown("lab_staff_ing")) << refusal;  // still open
        tick(4);
    }

    accept("TacticsDailySetRecruitRequest");
    server().disturb("TacticsDailySetRecruitRequest", host::Fault::Drop);
    tap("img_btn_1");
    settle();
    tap("retry_btn");
    settle();
    EXPECT_FALSE(shown("lab_staff_ing"));
}

TEST_F(DailyBusinessTest, ANewPriceNeedsAReserve) {
    player().gold = 99999;
    open(R"(, "level": 1)");
    tap("btn_6");
    EXPECT_EQ(text("input"), "2500");
    tap("confrim_change");
    settle();
    EXPECT_EQ(asked("TacticsDailyChangePriceRequest"), 0u);
    EXPECT_FALSE(isUsable("btn_6"));

    player().gold = 100000;
    slide("Slider_god", 50);
    EXPECT_EQ(text("input"), "2750");
    type("input", "99999");
    EXPECT_EQ(text("input"), "3000");
    type("input", "12");
    tap("confrim_change");
    settle();
    const auto request = server()
                             .requests("TacticsDailyChangePriceRequest")[0]
                             .as<proto::TacticsDailyChangePriceRequestData>();
    EXPECT_EQ(request.price(), "12");
    EXPECT_FALSE(exists("price_dialog"));
}

}  // namespace
