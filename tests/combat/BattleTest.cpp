#include <algorithm>
#include <map>

#include "combat/battle/BattleRules.h"
#include "core/constants/NetCode.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Recorder.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

class BattleTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn(R"(name: "Ann")");
        player().armorInfo.electric.name = "Spark pistol";
        fight_.ourName = "Ann";
        fight_.enemyName = "100% Bob";
        fight_.processes.resize(1);
    }
    BoutProcess& addBout(int ourAttack, int enemyAttack) {
        BoutProcess& bout = fight_.processes[0].bouts.emplace_back();
        bout.type = 1;
        bout.ourAttack = ourAttack;
        bout.enemyAttack = enemyAttack;
        return bout;
    }
    void play() { PipeManager::getInstance().sendMessage(PipeCode::P_PLAY_BATTLE, &fight_); }
    // Lets the replay run to the result, and keeps each new picture and text that the widgets show meanwhile.
    void playToResult(const std::vector<std::string>& watched = {}) {
        play();
        for (int i = 0; i < 60 * 120 && !exists("btn_back"); ++i) {
            tick(1 / 60.0f);
            for (const auto& name : watched) watch(name);
        }
        EXPECT_TRUE(exists("btn_back"));
    }
    std::vector<std::string> seen(const std::string& name) { return seen_[name]; }

    FightResultData fight_;

  private:
    void watch(const std::string& name) {
        const auto widget = std::dynamic_pointer_cast<engine::Widget>(game().find(name).node);
        if (!widget || !widget->visible) return;
        const auto image = std::dynamic_pointer_cast<engine::ImageView>(widget);
        const std::string now = image ? image->image() : text(name);
        auto& all = seen_[name];
        if (all.empty() || all.back() != now) all.push_back(now);
    }
    std::map<std::string, std::vector<std::string>> seen_;
};

TEST_F(BattleTest, ReplaysTheBoutsAndEndsWhenThePlayerClosesTheResult) {
    addBout(12, 9).status = 1;
    fight_.processes[0].bouts[0].winner = "Ann";
    addBout(0, 1200).status = 1;
    fight_.processes[0].bouts[1].winner = "100% Bob";
    addBout(5, 5);
    addBout(0, 0).status = 1;
    fight_.status = 1;
    fight_.winner = "Ann";

    int ended = 0;
    const auto owner = std::make_shared<int>();
    engine::NotificationCenter::instance().add(owner, NetCode::G_BATTLE_ANIMATION_END,
                                               [&](engine::AnyRef) { ++ended; });
    playToResult({"img_result1", "img_result2", "img_result3", "my_num", "enemy_num", "label_turn"});
    EXPECT_EQ(seen("img_result1"), std::vector<std::string>{"battle_win.png"});
    EXPECT_EQ(seen("img_result2"), std::vector<std::string>{"battle_lost.png"});
    // The fourth bout takes the third one's picture.
    EXPECT_EQ(seen("img_result3"), (std::vector<std::string>{"battle_duel.png", "battle_lost.png"}));
    EXPECT_EQ(seen("label_turn"), std::vector<std::string>{"Spark pistol"});
    const auto ours = seen("my_num"), enemys = seen("enemy_num");
    EXPECT_EQ(ours.front(), "001");
    EXPECT_EQ(std::count(ours.begin(), ours.end(), "012"), 1);
    EXPECT_EQ(std::count(enemys.begin(), enemys.end(), "1200"), 1);
    EXPECT_LT(enemys.size(), 200u);  // alone it climbs in large steps

    EXPECT_EQ(text("label_content"), "You drove 100% Bob off. Well fought!");
    EXPECT_EQ(ended, 0);
    tap("btn_back");
    EXPECT_EQ(ended, 1);
    EXPECT_FALSE(exists("rootLayout"));
    std::string sounds;
    for (const auto& call : engine::takeCalls())
        if (call.service == "audio" || call.service == "sdk") sounds += call.text + "\n";
    EXPECT_NE(sounds.find("battle_bg_group"), std::string::npos);
    EXPECT_LT(sounds.find("battle_bg_group"), sounds.rfind("main_background_music")) << sounds;
}

TEST_F(BattleTest, AReplayInPlaceOfAnotherKeepsItsMusicAndTheScreen) {
    play();
    play();
    std::string button, music;
    for (const auto& call : engine::takeCalls()) {
        if (call.text.starts_with("showFloatButton")) button = call.text;
        if (call.text.starts_with("play sound/")) music = call.text;
    }
    EXPECT_EQ(button, "showFloatButton 100 30 false");
    EXPECT_EQ(music, "play sound/battle_start_bg.mp3 loop=false");
}

TEST_F(BattleTest, TheAttacksAreCountedByTheHundredASecondAtAnyFrameRate) {
    constexpr float ToFirstCount = 5;
    for (const float frame : {1 / 60.0f, 1 / 20.0f}) {
        fight_.processes[0].bouts.clear();
        addBout(2000, 2000);
        play();
        const auto pass = [&](float seconds) {
            for (float passed = 0; passed < seconds; passed += frame)
                engine::Director::instance().tick(frame);
        };
        pass(ToFirstCount);
        pass(10);
        EXPECT_NEAR(std::stoi(text("my_num")), 1000, 20) << frame;
    }
}

TEST_F(BattleTest, SpellsAreCastInTurnAndSomeWaitForTheEnd) {
    fight_.processes[0].spells = {{"Ann", {1, 25, 999}}, {"100% Bob", {2}}};
    addBout(3, 4).spells = {{"100% Bob", {25}}};
    playToResult();
    std::vector<std::string> cast;
    for (const auto& call : engine::takeCalls())
        if (const auto at = call.text.find("fighteffect_"); at != std::string::npos)
            cast.push_back(call.text.substr(at + 12, call.text.find('.') - at - 12));
    EXPECT_EQ(cast, (std::vector<std::string>{"1", "2", "25", "25"}));
}

TEST_F(BattleTest, AFightWithoutAnythingToReplayShowsItsResult) {
    fight_.processes.clear();
    fight_.status = 7;
    fight_.fightDocKey = 77;
    playToResult();
    EXPECT_EQ(text("label_content"), "");
    EXPECT_EQ(picture("bg1"), "battle_info_bg0.png");
    EXPECT_EQ(rows("list_reward"), 0);
}

TEST_F(BattleTest, TheResultNamesTheOutcome) {
    struct Case {
        int status;
        const char* winner;
        int below;
        const char *picture, *background, *text;
    };
    fight_.fightDocKey = 16;
    for (const Case& c :
         {Case{1, "Ann", 0, "img_win.png", "battle_info_bg1.png",
               "You beat 100% Bob and take over the rank."},
          Case{1, "Ann", 1, "img_win.png", "battle_info_bg1.png",
               "You beat 100% Bob, who ranks below you. Your rank is safe."},
          Case{1, "100% Bob", 0, "img_lose.png", "battle_info_bg2.png", "100% Bob defends the rank."},
          Case{0, "", 1, "img_ping.png", "battle_info_bg0.png", "You could not shake off 100% Bob."},
          Case{2, "", 0, "img_win.png", "battle_info_bg1.png",
               "You and 100% Bob are equals. The ranks stay as they are."}}) {
        fight_.status = c.status;
        fight_.winner = c.winner;
        fight_.enemyRankedBelow = c.below;
        playToResult();
        EXPECT_EQ(picture("battle_result/img_result"), c.picture);
        EXPECT_EQ(picture("bg2"), c.background);
        EXPECT_EQ(text("label_content"), c.text);
        EXPECT_EQ(shown("win_effect"), std::string(c.picture) == "img_win.png");
        tap("btn_back");
    }
}

TEST_F(BattleTest, TheResultListsGainsAndLosses) {
    fight_.gold = 50;
    fight_.defend = 3;
    fight_.defendValue = 4;
    fight_.items = {{"61000", "1"}, {"nothing", "1"}};
    fight_.abrasion = 8;
    fight_.attr = {{"4", "2"}, {"3", "much"}};
    playToResult();
    EXPECT_EQ(rows("list_reward"), 4);
    EXPECT_EQ(text("list_reward/[0]/title_label"), "Gold");
    EXPECT_EQ(text("list_reward/[0]/add_value_label"), "+50");
    EXPECT_EQ(text("list_reward/[1]/title_label"), "Strength module");
    EXPECT_EQ(text("list_reward/[2]/item_name"), "Spark pistol");
    EXPECT_EQ(rows("list2"), 3);
    EXPECT_EQ(text("list2/[0]/loss_value_label"), "-8");
    EXPECT_EQ(text("list2/[1]/loss_title_label"), "Personality");
    EXPECT_EQ(text("list2/[2]/loss_value_label"), "-0");
}

TEST(BattleRules, ACounterThatIsAloneRaces) {
    for (const auto& [left, draw, step] :
         {std::tuple{1000, 0.0, 33}, {1000, 0.999999, 20}, {50, 0.0, 3}, {2, 0.5, 3}})
        EXPECT_EQ(racingStep({500, 500 + left}, draw), step) << left;
    AttackCounter counter{6, 7};
    counter.advance(3);
    EXPECT_EQ(counter.text(), "007");
    EXPECT_TRUE(counter.isDone());
}

}  // namespace
