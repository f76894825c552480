#include "core/feature/TipPromoptUI.h"
#include "core/feature/Views.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ConsumeTipUI.h"
#include "core/ui/LevelUpCommonLayer.h"
#include "core/ui/TipUI.h"
#include "engine/services/Files.h"
#include "tests/support/GameTest.h"

namespace {

class DialogsTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
        screen_ = engine::create<engine::UILayer>();
        screen_->name = "host_screen";
        feature::showView(screen_, feature::ViewSlot::Second);
    }
    std::shared_ptr<engine::UILayer> screen_;
};

TEST_F(DialogsTest, FloatingPromptsFollowEachOtherAndEqualOnesMerge) {
    for (const char* prompt : {"B", "C", "A", "B", "C"}) TipPromoptUI::showTipWithInfoAndParent(prompt);
    tick(2.9f);
    for (const char* expected : {"B", "A", "C"}) {
        EXPECT_EQ(text("description"), expected);
        tick(3);
    }
    EXPECT_FALSE(exists("description"));
}

TEST_F(DialogsTest, AFloatingPromptOfTheLastGameIsGone) {
    TipPromoptUI::showTipWithInfoAndParent("A");
    relaunch();
    signIn();
    TipPromoptUI::showTipWithInfoAndParent("B");
    EXPECT_EQ(text("description"), "B");
}

TEST_F(DialogsTest, ADialogDoesWhatItsButtonIsGiven) {
    int confirmed = 0;
    const auto open = [&] {
        const auto tip = TipUI::createWithJson("Tip2UI.json");
        tip->setTitle("Sure?");
        screen_->addChild(tip);
        return tip;
    };
    open()->onConfirm([&] { ++confirmed; });
    EXPECT_EQ(text("label_title"), "Sure?");
    tap("btn_1");
    EXPECT_EQ(confirmed, 1);
    EXPECT_FALSE(exists("tip2_ui"));

    open()->onConfirm([&] { ++confirmed; });
    tap("btn_close");
    EXPECT_EQ(confirmed, 1);
    EXPECT_FALSE(exists("tip2_ui"));

    open();
    tap("btn_1");
    EXPECT_FALSE(exists("tip2_ui"));
    EXPECT_EQ(TipUI::createWithJson("Missing.json"), nullptr);
}

TEST_F(DialogsTest, ADialogWithoutCloseButtonClosesAnywhere) {
    const std::string layout = dataFolder() + "/plain.json";
    ASSERT_TRUE(engine::Files::write(layout, R"({"panel": "plain", "size": [640, 360]})"));
    screen_->addChild(TipUI::createWithJson(layout));
    tap("plain");
    EXPECT_FALSE(exists("plain"));
}

TEST_F(DialogsTest, LeadsToThePlaceThatHelps) {
    start(ModuleId::Arena);
    screen_->addChild(ConsumeTipUI::createUI("Tired", "Take a rest", ModuleId::Arena, ModuleId::Fame));
    EXPECT_EQ(text("tip_info"), "Take a rest");
    tap("tip3_ui");
    EXPECT_FALSE(exists("tip3_ui"));

    // With a start type the asking screen stays, and works, until the answer brings the next one.
    constexpr int Refused = 9;
    for (const int code : {Refused, 0}) {
        if (code == Refused)
            refuse("GetEnterpriseListRequest", 9, "ErrorResponse");
        else
            server().answer("GetEnterpriseListRequest", "GetEnterpriseListResponse", "{}");
        screen_->addChild(ConsumeTipUI::createUI("Tired", "Take a rest", ModuleId::Arena, ModuleId::CBD, 2));
        tap("btn_confirm");
        settle();
        EXPECT_EQ(modules(), std::vector<int>{code == Refused ? ModuleId::Arena : ModuleId::CBD});
        EXPECT_EQ(exists("host_screen"), code == Refused);
        EXPECT_FALSE(exists("tip3_ui"));
    }
}

TEST_F(DialogsTest, CongratulationsCloseByTouchOrByThemselves) {
    for (const bool closesItself : {true, false}) {
        feature::showTip(LevelUpCommonLayer::createAndClear(closesItself), 3005);
        EXPECT_EQ(text("label_up_text"), "You reached a new level!");
        tick(3.1f);
        EXPECT_EQ(exists("up_ui"), !closesItself);
    }
    tap("up_ui");
    EXPECT_FALSE(exists("up_ui"));
}

}  // namespace
