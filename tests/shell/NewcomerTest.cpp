#include "engine/scene/Director.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/ui/Widget.h"
#include "host/driver/Describe.h"
#include "tests/support/GameTest.h"

namespace {

// The tutorial as a newcomer plays it, from a new account to its last word.
class NewcomerTest : public GameTest {
  protected:
    void arrive() {
        tick(1);
        tap("company_logo");
        settle();
        tap("btn_enter");
        EXPECT_TRUE(vxgamesdk::CVXGameSdk::Script::login(0, "newcomer"));
        settle();
        type("nickname_input", "Ann");
        tap("btn_ok");
        tap("btn_affirm");
        settle();
        tick(17);
    }

    // Touches what is said, so many times.
    void listen(int times = 1) {
        for (; times > 0; --times) {
            tap("bg_say");
            tick(0.3f);
        }
    }
    // Uses one control after the other, each when the tutorial points at it.
    void follow(std::initializer_list<const char*> controls) {
        for (const char* control : controls) {
            tick(1);
            for (int waited = 0; !pointsAt(control) && waited < 20; ++waited) tick(1);
            ASSERT_TRUE(pointsAt(control)) << control;
            tap(control);
            settle();
        }
    }

  private:
    bool pointsAt(const std::string& control) {
        if (!exists(control)) return false;
        const auto place = find<engine::Widget>(control)->touchPoint();
        for (int step = 1; step <= 9; ++step) {
            const auto frame = game().find("img_frame" + std::to_string(step)).node;
            if (frame && frame->visible && frame->worldBounds().contains(place)) return true;
        }
        return false;
    }
};

TEST_F(NewcomerTest, TheTutorialLeadsThroughTheFirstDay) {
    arrive();
    listen(7);
    const std::string screen = host::describeScreen(*engine::Director::instance().scene());
    EXPECT_NE(screen.find("The hand points at btn_house\n"), std::string::npos) << screen;

    // a home
    follow({"btn_house", "btn_house_agency_1", "HireButton", "areaButton1", "area_dialog/confirmButton",
            "houses/confirmButton", "btn_1"});
    EXPECT_GT(player().houses, 0);
    listen(2);
    follow({"btn_doorLayer_back"});

    // a task
    follow({"btn_game", "btn_accept_task", "btn_accept_task", "btn_1", "btn_back"});
    EXPECT_GT(player().taskId, 0);

    // the patrol that it asks for
    follow({"btn_battle", "btn_out_space_1", "capital_patrol"});
    tick(1);
    game().tap("beginPatrolBtn");  // explained first
    game().tap("BattleTacticsExplanation_close_btn");
    settle();
    tick(10);
    settle();  // the patrol has met somebody
    listen();
    follow({"btn_battle_set"});
    listen(4);
    follow({"btn_confirm", "btn_start_battle"});
    tick(20);
    settle();
    listen(2);
    follow({"battle_result/btn_back", "back_btn", "btn_doorLayer_back"});
    listen();

    // its rewards
    follow({"btn_game"});
    for (int reward = 1; reward <= 4; ++reward) {
        tick(3.1f);
        tap("reward_icon_" + std::to_string(reward));
        settle();
    }
    follow({"btn_back"});
    EXPECT_EQ(player().taskId, 0);

    // an achievement
    follow({"head_icon", "achievement_list/[1]/get_rewards_btn"});
    tap("up_ui");
    listen();
    EXPECT_FALSE(player().isGuilding);
    EXPECT_FALSE(exists("guide"));
    EXPECT_EQ(player().guideId, 9);
}

// Touching the words does what they ask for, so that game and tutorial never part.
TEST_F(NewcomerTest, EveryHintCanBeSkipped) {
    arrive();
    const auto speaks = [this] { return exists("bg_say") && shown("bg_say"); };
    for (int touches = 0; player().isGuilding && touches < 100; ++touches) {
        game().tap("bg_say");
        tick(0.1f);
        game().tap("bg_say");  // an impatient finger
        settle();
        tick(3);
        // Only the task's rewards are left to the player.
        for (int reward = 1; reward <= 4 && !speaks(); ++reward) {
            game().tap("reward_icon_" + std::to_string(reward));
            settle();
            tick(3.1f);
        }
    }
    EXPECT_EQ(player().guideId, 9);
    EXPECT_GT(player().houses, 0);
    EXPECT_EQ(asked("PatrolRequest"), 1u);
    EXPECT_EQ(asked("GetAchievementRewardRequest"), 1u);
}

}  // namespace
