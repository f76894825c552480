/*
 * Runs the tutorial over the game scene and checks where it begins, what it lets the player touch
 * and how it ends. A test signs a player in with a guideId, lets the guild layer start from it and
 * moves on with taps or with continueGuide, as the screens of the game do. Screens that the
 * tutorial speaks of are replaced by a plain layer of buttons. Messages between tutorial and game
 * go through the NotificationCenter, where the tests listen and post.
 */
#include "core/constants/NetCode.h"
#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "core/ui/GameScene.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/UILayer.h"
#include "engine/ui/Widgets.h"
#include "shell/tutorial/CGuildLayer.h"
#include "tests/support/GameTest.h"

namespace {

using engine::NotificationCenter;

// Seconds that the tests let pass after a new step, before they look at it or go on in it.
constexpr float StepBegins = 0.3f;

class TutorialTest : public GameTest {
  protected:
    // The layer is made from the guideId of the signed-in player, so signIn has to come first.
    void begin(const std::string& player) {
        signIn(player);
        GameScene::getInstance()->showGuild(engine::create<CGuildLayer>(this->player().guideId));
        tick(StepBegins);
    }

    // A screen with these buttons, each of which tells the tutorial that it was used.
    void showButtons(const std::vector<std::string>& names) {
        const auto screen = engine::create<engine::UILayer>();
        float y = 50;
        for (const auto& name : names) {
            const auto button = std::make_shared<engine::Button>();
            button->name = name;
            button->setSize({100, 40});
            // Centres go 100 apart, at 150, 250 and so on, while a button is 40 high, so no button
            // covers the next.
            button->setPosition({300, y += 100});
            feature::onTap(button, [](engine::Widget&) { feature::continueGuide(); });
            screen->addChild(button);
        }
        GameScene::getInstance()->showView(screen, 0);
        tick(0.2f);
    }
    // Counts from sub-step 1, the first of a step: goTo(4) continues three times and goTo(1) does
    // nothing.
    void goTo(int subStep) {
        for (int i = 1; i < subStep; i++) feature::continueGuide();
    }
    void observe(const char* name, std::function<void(engine::AnyRef)> handler) {
        NotificationCenter::instance().add(observer_, name, std::move(handler));
    }

  private:
    // The owner under which observe registers its handlers, kept as long as the test.
    std::shared_ptr<int> observer_ = std::make_shared<int>();
};

TEST_F(TutorialTest, BeginsWhereThePlayerStoppedWithWhatTheyNeed) {
    // The guideId that the player carries is coarser than the step shown: 2 begins at step 5, and
    // 6 begins at step 12.
    const struct {
        const char* player;
        int step;
    } cases[] = {
        {"guideId: 0", 0}, {"guideId: 1", 1},  {"guideId: 2", 5},  {"guideId: 3 houses: 4", 6},
        {"guideId: 4", 7}, {"guideId: 6", 12}, {"guideId: 8", 14},
    };
    for (const auto& [fields, step] : cases) {
        begin(fields);
        EXPECT_TRUE(player().isGuilding) << fields;
        EXPECT_EQ(player().clientGuildId, step) << fields;
    }
    // A player with 9 is past the tutorial, so neither the flag nor the guide layer may appear.
    begin("guideId: 9");
    EXPECT_FALSE(player().isGuilding);
    EXPECT_FALSE(exists("guide"));
}

// Also where the screens that it speaks of can't be reached.
TEST_F(TutorialTest, CanAlwaysBeFollowedToItsEnd) {
    begin("guideId: 0 name: 'Ann'");
    int touches = 0;
    // The limit turns a step that can't be left into a failed expectation below, where the test
    // would otherwise run forever.
    while (player().isGuilding && touches++ < 100) {
        if (exists("up_ui"))
            tap("up_ui");  // a new level, told over all else
        else if (shown("bg_say"))
            tap("bg_say");
        else
            feature::continueGuide();  // something happens in the game
        tick(StepBegins);
    }
    EXPECT_FALSE(player().isGuilding);
    EXPECT_GT(player().guideId, 8);
    EXPECT_FALSE(exists("guide"));
}

TEST_F(TutorialTest, OnlyTheFramedControlCanBeUsed) {
    begin("guideId: 2");
    showButtons({"btn_career", "btn_house"});
    // Asks the game directly because this touch has to be refused; label_say1 then shows that the
    // tutorial hasn't moved.
    EXPECT_FALSE(game().tap("btn_career").ok);
    EXPECT_TRUE(shown("label_say1"));
    tap("btn_house");
    EXPECT_TRUE(shown("label_say2"));

    // Packs a point into one int, here 1230456. Dividing by 10000 gives back x = 123 and the
    // remainder is y = 456, so y has to stay below 10000.
    const int place = 123 * 10000 + 456;
    NotificationCenter::instance().post("TEMPPOINT", &place);
    EXPECT_EQ(find("img_frame2")->position(), (engine::Point{123, 456}));
}

TEST_F(TutorialTest, TheNpcCallsThePlayerByName) {
    // The name itself looks like a placeholder. It has to appear as typed and must not be filled
    // in a second time.
    begin("guideId: 0 name: 'Ann{:name}'");
    EXPECT_NE(text("label_say").find("Ann{:name}!"), std::string::npos) << text("label_say");
    EXPECT_FALSE(shown("img_Player"));
    tap("img_npc");
    EXPECT_TRUE(shown("img_Player"));
    EXPECT_FALSE(shown("img_npc"));
}

// The session may have ended, for one.
TEST_F(TutorialTest, ADialogOverTheGameCanBeAnswered) {
    begin("guideId: 2");
    const auto dialog = engine::create<engine::UILayer>();
    const auto button = std::make_shared<engine::Button>();
    button->name = "btn_answer";
    button->setSize({100, 40});
    // The button removes itself, so its absence at the end proves that the touch reached the
    // dialog through the tutorial.
    feature::onTap(button, [](engine::Widget& sender) { sender.removeFromParent(); });
    dialog->addChild(button);
    GameScene::getInstance()->showTip(dialog, GameScene::UrgentTip);
    tap("btn_answer");
    EXPECT_FALSE(exists("btn_answer"));
}

TEST_F(TutorialTest, NobodyDrawsASecondTask) {
    begin("guideId: 3");
    player().taskId = 2;
    // Ends at the first step of 7 or more. Finding 8 there shows that a player who already has a
    // task isn't held at step 7.
    while (player().clientGuildId < 7) {
        feature::continueGuide();
        tick(StepBegins);
    }
    EXPECT_EQ(player().clientGuildId, 8);
}

TEST_F(TutorialTest, TheTaskDrawIsStoppedWhenItHasGoneRound) {
    begin("guideId: 4");
    goTo(4);
    bool stopped = false;
    // Registered before the post, because the tutorial's answer to G_TASKAROUND is expected at
    // once, without a tick in between.
    observe(NetCode::G_STOPRUNTASK, [&](engine::AnyRef) { stopped = true; });
    post(NetCode::G_TASKAROUND);
    EXPECT_TRUE(stopped);
    EXPECT_TRUE(shown("label_say5"));
}

TEST_F(TutorialTest, ThePatrolBeginsAfterItsExplanation) {
    begin("guideId: 5");
    goTo(5);
    tick(StepBegins);
    showButtons({"beginPatrolBtn"});
    bool begun = false;
    observe(NetCode::G_BEGINESCORT, [&](engine::AnyRef) { begun = true; });

    tap("img_frame1");
    // Neither of these two touches may start the patrol: G_BEGINESCORT is expected only when the
    // explanation really closes.
    tap("BattleTacticsExplanation_previous_btn");
    tap("BattleTacticsExplanation_close_btn");  // refused on the first page
    EXPECT_FALSE(begun);
    EXPECT_TRUE(shown("panel_2"));
    game().tap("BattleTacticsExplanation_close_btn");  // it goes at the first touch
    EXPECT_TRUE(begun);
    EXPECT_FALSE(exists("panel_2"));
}

TEST_F(TutorialTest, TheFirstDivisionOfEnergyIsTheTutorials) {
    begin("guideId: 5");
    // Each goTo counts within one step. The ticks between them let the next step begin, so that
    // the count can start from 1 again.
    goTo(5);
    tick(StepBegins);
    goTo(3);
    tick(StepBegins);
    goTo(6);
    std::vector<int> percents;
    observe(NetCode::G_SETTINGBATTLEATTACK, [&](engine::AnyRef body) {
        // A body of another type gives null and leaves percents empty, which fails the comparison
        // below and doesn't crash.
        if (const auto* sent = body.as<const std::vector<int>>()) percents = *sent;
    });
    tap("bg_say");
    // The tutorial sends its own division, three shares that add up to 100.
    EXPECT_EQ(percents, (std::vector{50, 30, 20}));
    EXPECT_TRUE(shown("label_say7"));
}

TEST_F(TutorialTest, TheFirstAchievementIsCelebrated) {
    begin("guideId: 8");
    goTo(3);
    EXPECT_EQ(text("label_up_text"), "You have collected your first achievement. The next ones are waiting!");
    // The praise comes while the player's guideId is still 8, so showing it must not already count
    // as the end of the tutorial.
    EXPECT_EQ(player().guideId, 8);
}

}  // namespace
