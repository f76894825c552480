/*
 * Checks the rewards of the home screen from their panels to the dialogs that open them: the
 * countdown of the online reward, the draw from six boxes, login rewards and gift codes. Tests
 * hand the player a list of rewards, start the home with it and compare the labels and boxes with
 * what the server answered. The server is scripted before the tap that asks it, and in one test
 * its answer is held back until the player has left.
 */
#include <algorithm>

#include "Reward.pb.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "shell/home/reward/CRewardInfoClass.h"
#include "tests/support/GameTest.h"

namespace {

class RewardTest : public GameTest {
  protected:
    // The list is set before the home is built from it. Each reward gives its type, its id,
    // whether it can be collected and its condition, which is a number of seconds or days
    // depending on the type.
    void showHome(std::vector<CRewardInfo> rewards) {
        signIn("gold: 120000 diamond: 7");
        player().rewardInfos = std::move(rewards);
        start(ModuleId::Main);
        pipe(PipeCode::P_BACK_HOME);
        // Less than a second, so a countdown still shows its first value when the test begins.
        tick(0.5f);
    }
    // What the boxes of the draw hold; the open ones have a "!".
    std::string boxes() {
        // One line for each box, with the mark right behind the text. Searching for "30000 gold!"
        // thus checks the prize and the open box together.
        std::string all;
        for (int i = 1; i <= 6; ++i) {
            const std::string number = std::to_string(i);
            const bool open = picture("reward_" + number) == "reward_open_box.png";
            all += text("reward_info" + number) + (open ? "!" : "") + "\n";
        }
        return all;
    }
};

TEST_F(RewardTest, TheTimeOnlineIsCountedDown) {
    showHome({{1, 1, false, 65}});
    EXPECT_EQ(text("info1_label"), "1:05");
    // 65 - 64 = 1 second is left, both on the label and in the player's own data.
    tick(64);
    EXPECT_EQ(text("info1_label"), "0:01");
    EXPECT_EQ(player().rewardInfos[0].condition, 1);
    tick(1);
    EXPECT_EQ(text("info1_label"), "0:00");
    // The label rests at 0:00 for a second before it offers the reward. Reaching zero must not ask
    // the server by itself.
    tick(1);
    EXPECT_EQ(text("info1_label"), "Collect");
    EXPECT_EQ(asked("GetRewardRequest"), 0u);
}

TEST_F(RewardTest, TheOnlineRewardIsDrawnOnceAndStaysOpen) {
    showHome({{1, 1, true, 0}});
    tap("online_reward_btn");
    EXPECT_FALSE(shown("reward_infobg1"));
    tap("btn_confirm");
    settle();
    const auto request = sent<proto::GetRewardRequestData>("GetRewardRequest");
    EXPECT_EQ(request.type(), 1);
    EXPECT_EQ(request.id(), 1);

    const std::string drawn = boxes();
    EXPECT_EQ(std::count(drawn.begin(), drawn.end(), '!'), 1) << drawn;
    tap("btn_confirm");  // now closes
    EXPECT_FALSE(exists("btn_confirm"));
    // Opened again, the dialog has to show the same six prizes in the same boxes and not a new
    // draw.
    tap("online_reward_btn");
    EXPECT_EQ(boxes(), drawn);
    tap("draw_reward");  // beside the dialog
    EXPECT_FALSE(exists("btn_confirm"));
    EXPECT_EQ(asked("GetRewardRequest"), 1u);
}

TEST_F(RewardTest, TheBoxThatOpensHoldsWhatTheServerGave) {
    const struct {
        const char *id, *given, *open;
    } cases[] = {{"1", R"({"gold": 30000})", "30000 gold!"},
                 {"1", R"({"diamond": 10})", "10 diamonds!"},
                 {"2", R"({"items": [{"id": 66008, "number": 1}]})", "Sunrise bladex1!"}};
    for (const auto& [id, given, open] : cases) {
        showHome({{1, std::stoi(id), true, 0}});
        // Joins the case into one answer, for the first {"type": 1, "id": 1, "reward": {"gold":
        // 30000}}.
        server().answer("GetRewardRequest", "GetRewardResponse",
                        R"({"type": 1, "id": )" + std::string(id) + R"(, "reward": )" + given + "}");
        tap("online_reward_btn");
        tap("btn_confirm");
        settle();
        const std::string shown = boxes();
        // Exactly one box may open, and it must be the one with the prize given; the others only
        // show what could have been won.
        EXPECT_EQ(std::count(shown.begin(), shown.end(), '!'), 1) << shown;
        EXPECT_NE(shown.find(open), std::string::npos) << shown;
    }
}

// The player may have opened another dialog and may have gone elsewhere by the time the answer comes.
TEST_F(RewardTest, ACollectedRewardIsNotOfferedAgain) {
    showHome({{1, 1, true, 0}, {3, 1, true, 1}});
    tap("online_reward_btn");
    // Touches the button directly, as the dialog of the first reward is still open. The new dialog
    // has to replace it.
    find<engine::Widget>("win_reward_btn")->touched(engine::TouchEvent::Ended, {});
    EXPECT_FALSE(exists("draw_reward"));

    server().disturb("GetRewardRequest", host::Fault::Hold);
    server().answer("GetRewardRequest", "GetRewardResponse", R"({"type": 3, "reward": {}, "id": 1})");
    tap("btn_confirm");
    // Makes sure the request is on its way before the home is removed; the answer then meets a
    // player whose screen is gone.
    ASSERT_TRUE(server().waitFor("GetRewardRequest"));
    pipe(PipeCode::P_REMOVE_VIEWS);
    server().release();
    settle();
    const auto& left = player().rewardInfos;
    // The reward of type 3 has to leave the player's data even so, while the one of type 1 stays.
    ASSERT_EQ(left.size(), 1u);
    EXPECT_EQ(left[0].type, 1);
}

TEST_F(RewardTest, APanelStaysWhileAnotherRewardOfItsKindIsLeft) {
    showHome({{3, 1, true, 1}, {3, 2, true, 10}});
    for (const int id : {1, 2}) {
        EXPECT_TRUE(shown("reward3_panel"));
        server().answer("GetRewardRequest", "GetRewardResponse",
                        R"({"type": 3, "reward": {}, "id": )" + std::to_string(3 - id) + "}");
        // The server answers with 3 - id, so reward 2 is collected first and reward 1 after it.
        // The panel must still be there in the second round.
        tap("win_reward_btn");
        tap("btn_confirm");
        settle();
        tap("btn_confirm");
    }
    EXPECT_FALSE(shown("reward3_panel"));
}

TEST_F(RewardTest, ALoginRewardSaysWhatItGives) {
    // The last value is the number of days reached, 4 of 7. The reward can't be collected yet, so
    // its dialog only informs and the button closes it without a request.
    showHome({{2, 3, false, 4}});
    EXPECT_EQ(text("info2_label"), "Log in on 7 days");
    tap("login_reward_btn");
    EXPECT_EQ(text("title_label"), "A week in the city");
    EXPECT_EQ(text("reward_info"), "For logging in on 7 days. So far: 4.");
    std::vector<std::string> rows;
    for (const auto& child : find("reward_panel")->children())
        if (const auto label = std::dynamic_pointer_cast<engine::Label>(child)) rows.push_back(label->text());
    EXPECT_EQ(rows, (std::vector<std::string>{"Gold: 10000", "Credit: 20", "Diamonds: 10"}));
    tap("btn_confirm");
    EXPECT_FALSE(exists("title_label"));
    EXPECT_EQ(asked("GetRewardRequest"), 0u);
}

TEST_F(RewardTest, AGiftCodeOpensABagUnlessItsKindWasUsed) {
    showHome({});
    server().answer("GetGiftBagRequest", "GetGiftBagResponse",
                    R"({"reward": {"diamond": 100, "items": []}})");
    tap("exchange_reward_btn");
    tap("btn_confirm");  // no code yet
    // The player already has the effect of a gift of kind "ABC", so a code that begins with it is
    // refused without asking the server. The count of 0 below also covers the empty code.
    player().buffs = {effect("187", "ABC")};
    type("input_code", "ABC123");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(asked("GetGiftBagRequest"), 0u);

    type("input_code", "XYZ123");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(sent<proto::GetGiftBagRequestData>("GetGiftBagRequest").giftcode(), "XYZ123");
    EXPECT_EQ(rows("listView_gold"), 1);
    EXPECT_EQ(text("listView_gold/[0]/bg1/changeNum"), "+100");
    // The text names the 7 diamonds the player signed in with, not the sum with the 100 from the
    // bag.
    EXPECT_EQ(text("listView_gold/[0]/bg2/changeNum"), "You have 7 diamonds.");
    // An empty list of items must not leave an empty list in the dialog.
    EXPECT_FALSE(exists("itemRewardListView"));
    tap("btn_close");
    EXPECT_FALSE(exists("listView_gold"));
}

TEST_F(RewardTest, AGiftBagOfItemsHasNoMoney) {
    showHome({});
    server().answer("GetGiftBagRequest", "GetGiftBagResponse",
                    R"({"reward": {"items": [{"id": 50003, "number": 2}]}})");
    tap("exchange_reward_btn");
    type("input_code", "XYZ123");
    tap("btn_confirm");
    settle();
    EXPECT_FALSE(exists("item_1"));
    EXPECT_EQ(text("itemRewardListView/[0]/item_name"), "Miracle stone x 2");
}

TEST_F(RewardTest, EveryDrawShowsSixPrizesAndOneWinner) {
    signIn();
    // The id goes 1, 2, 3, 4 and round again, so each gets 500 draws, enough to meet rare
    // combinations of the random prizes.
    for (int draws = 0, id = 1; draws < 2000; ++draws, id = draws % 4 + 1) {
        const auto draw = CRewardInfoClass::randRewardInfo(1, id);
        EXPECT_EQ(draw.size(), 6u) << id;
        EXPECT_EQ(std::count_if(draw.begin(), draw.end(), [](const auto& prize) { return prize.won; }), 1)
            << id;
    }
    // An id without a reward gives no prizes at all.
    EXPECT_TRUE(CRewardInfoClass::randRewardInfo(1, 99).empty());
}

}  // namespace
