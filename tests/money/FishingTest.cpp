/*
 * Fishes at the pond until something bites and follows the catch to its sale or trade, then checks
 * the rules underneath: the choice of the fish, the length of a bite and the turning of a swimming
 * fish. pullWhenFishBite() watches the angler's animation for the moment to pull, and catchFish()
 * repeats it until the catch is a fish. Both rely on a seed that moves on with each try. The rules
 * are tested directly, without a client.
 */
#include "engine/scene/Sprite.h"
#include "money/casino/fishing/FishingRules.h"
#include "money/casino/fishing/FloatCycle.h"
#include "money/casino/fishing/QVRotateWithAction.h"
#include "tests/money/CasinoTest.h"

namespace {

class FishingTest : public CasinoTest {
  protected:
    void goFishing() {
        visit(1003);
        tap("btn_enter");
        settle();
    }
    void pullWhenFishBite() {
        // A new seed for each pull also keeps a try that ended in rubbish from being repeated the
        // same way.
        srand48(++seed_);  // rubbish sets the random numbers back to the time
        // Steps of a tenth of a second are short enough to notice a bite that lasts a second. The
        // limit of 3000 steps, or 300 seconds, keeps a bite that never comes from hanging the
        // test.
        for (int step = 0; step < 3000 && angler() != "wait2"; ++step) tick(0.1f);
        // A failed ASSERT leaves this helper only; the calling test goes on.
        ASSERT_EQ(angler(), "wait2");
        tap("fishing_pond");
        tick(0.8f);
    }
    std::string angler() { return find<engine::Armature>("FishingAnimation")->movement(); }
    // Until a fish is caught; rubbish is thrown back.
    void catchFish() {
        for (int tries = 0; tries < 50; ++tries) {
            pullWhenFishBite();
            if (shown("panel_fishsuccess")) return;
            EXPECT_TRUE(shown("panel_rubis"));
            // Even rubbish must be named on its panel.
            EXPECT_NE(text("label_contentno"), "");
            tap("panel_rubis");
        }
        ADD_FAILURE() << "only rubbish";
    }

  private:
    long seed_ = 0;
};

TEST_F(FishingTest, AFishIsSoldOrTradedAndTheRoundGoesOn) {
    goFishing();
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::WentFishing});
    catchFish();
    EXPECT_TRUE(text("label_content").starts_with("You have caught a "));
    server().answer("GameResultRequest", "GameResultResponse", R"({"gameid": 2, "reward": {"gold": 500}})");
    tap("sellbtn");
    settle();
    // The report ends with what became of the fish: 1 when it was sold, 2 when it was traded.
    EXPECT_TRUE(reported().ends_with(", 1")) << reported();
    EXPECT_EQ(text("getGoldValue"), "500");
    tap("panel_getgold");

    catchFish();
    // An answer without a reward means that the trade brought nothing, which has a panel of its
    // own.
    giveNoReward(2);
    tap("explorebtn");
    settle();
    EXPECT_TRUE(reported().ends_with(", 2")) << reported();
    EXPECT_TRUE(shown("panel_getcodefaild"));
    tap("panel_getcodefaild");
    EXPECT_TRUE(shown("FishingAnimation"));
    // Two catches but one start request: a fish that is sold or traded doesn't use up the round.
    EXPECT_EQ(asked("GameStartRequest"), 1u);
}

TEST_F(FishingTest, AnotherRoundIsPaidAtThePond) {
    goFishing();
    // The button works at the pond as well and asks the server for a second round without leaving.
    tap("btn_enter");
    settle();
    EXPECT_EQ(asked("GameStartRequest"), 2u);
    pullWhenFishBite();
}

TEST_F(FishingTest, WhoPullsTooEarlyCatchesNothing) {
    goFishing();
    // Right after the cast nothing can have bitten yet, so the pull comes too early.
    tap("fishing_pond");
    EXPECT_EQ(angler(), "rise");
    tick(0.8f);
    EXPECT_TRUE(shown("panel_quickly"));
}

TEST_F(FishingTest, ARefusedSaleLeavesTheAnglerAtThePond) {
    refuse("GameResultRequest", 1026, "ErrorResponse");
    goFishing();
    catchFish();
    tap("sellbtn");
    settle();
    EXPECT_FALSE(shown("panel_getgold"));
    // The helper needs a new bite, which shows that the line was cast again after the refusal.
    pullWhenFishBite();
}

TEST_F(FishingTest, TheTiredAreSentToTheBusinessDistrict) {
    visit(1003);
    player().awareness_attr = 79;
    player().glamour_attr = 50;
    // Two values are below the guest's 80, and the result is 5, the place of glamour_attr in the
    // guest's list, not that of awareness_attr.
    EXPECT_EQ(fishing::weakAttribute(player()), 5);
    tap("btn_enter");
    EXPECT_EQ(text("title_label"), "Not in form");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(modules(), std::vector{int{ModuleId::CBD}});
    EXPECT_EQ(asked("GameStartRequest"), 0u);
}

TEST_F(FishingTest, CoinsCanBeBoughtFromThePond) {
    goFishing();
    tap("btn_charge");
    EXPECT_TRUE(exists("coin_shop"));
    tap("btn_back");
    EXPECT_TRUE(exists("fishing_entry"));
    EXPECT_EQ(modules(), std::vector{int{ModuleId::EscapeGame}});
}

TEST(FishingRules, EachFishHasItsShareOfTheRolls) {
    // The shares add up to 99, so rolls 1 to 40 give the first fish, 41 to 70 the second and 96 to
    // 99 the fifth. A roll of 100 lies past them all and falls to the last fish, even though its
    // share is 0.
    const std::vector<fishing::Fish> table{{1, "", 0, 40}, {2, "", 0, 30}, {3, "", 0, 15},
                                           {4, "", 0, 10}, {5, "", 0, 4},  {6, "", 0, 0}};
    for (const auto& [roll, fish] : {std::pair{1, 1}, {40, 1}, {41, 2}, {99, 5}, {100, 6}})
        EXPECT_EQ(fishing::fishFor(roll, table)->id, fish) << roll;
    // The last fish also takes the rolls that a short table leaves over; an empty table gives no
    // fish.
    EXPECT_EQ(fishing::fishFor(100, {{7, "", 0, 10}})->id, 7);
    EXPECT_EQ(fishing::fishFor(1, {}), nullptr);
}

TEST(FishingRules, ABiteLastsUpToThreeSeconds) {
    srand48(1);
    FloatCycle bobber;
    // Indexed by the length of the bite. The check for at most 3 seconds comes before the index is
    // used.
    int lengths[5] = {};
    for (int bite = 0; bite < 900; ++bite) {
        while (bobber.phase() != FloatCycle::Biting) bobber.tick();
        int seconds = 0;
        // One tick stands for one second.
        for (; bobber.phase() == FloatCycle::Biting; ++seconds) bobber.tick();
        ASSERT_LE(seconds, 3);
        ++lengths[seconds];
        while (bobber.phase() != FloatCycle::Biting) bobber.tick();
        // A bite cut short must not spoil the length of the next one. This bite isn't counted, and
        // the cast starts the cycle afresh.
        bobber.pull();  // in the middle of a bite
        bobber.cast();
    }
    // Out of 900 bites about a third last one second, four ninths two and two ninths three. The
    // margin of 60 allows for chance.
    EXPECT_NEAR(lengths[1], 300, 60);
    EXPECT_NEAR(lengths[2], 400, 60);
    EXPECT_NEAR(lengths[3], 200, 60);
}

TEST(QVRotateWithAction, TurnsTheNodeAlongItsWay) {
    // The angle follows the slope of the way and not its direction: {10, 10} and {-10, -10} both
    // give -45. A level way gives 0 in both directions.
    const struct {
        engine::Point offset;
        float angle;
    } ways[] = {{{0, 10}, -90},  {{0, -10}, 90},    {{10, 0}, 0},    {{-10, 0}, 0},
                {{10, 10}, -45}, {{-10, -10}, -45}, {{-10, 10}, 45}, {{0, 0}, 7}};
    for (const auto& [offset, angle] : ways) {
        engine::Node fish;
        // An angle that no way leads to, so a turn to 0 can be told from no turn. With no way to
        // go, the fish keeps it.
        fish.rotation = 7;
        const auto swim = QVRotateWithAction::create(engine::moveBy(1, offset));
        swim->start(fish);
        swim->step(fish, 0.5f);
        EXPECT_FALSE(swim->isDone());
        EXPECT_NEAR(fish.rotation, angle, 0.01f) << offset.x << ", " << offset.y;
        swim->step(fish, 0.5f);
        EXPECT_TRUE(swim->isDone());
    }
}

}  // namespace
