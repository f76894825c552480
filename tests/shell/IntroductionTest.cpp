#include "core/ui/GameScene.h"
#include "engine/services/Settings.h"
#include "shell/tutorial/CIntroduceLayer.h"
#include "tests/support/GameTest.h"

namespace {

constexpr int House = 1;  // with two pages

class IntroductionTest : public GameTest {
  protected:
    bool introduce(int id = House) {
        const auto layer = engine::create<CIntroduceLayer>("Place", id);
        GameScene::getInstance()->showIntro(layer);
        return layer != nullptr;
    }
    void startAgain() {
        relaunch();
        signIn("guideId: 9");
    }
};

TEST_F(IntroductionTest, ReadToTheEndItNeverComesAgain) {
    startAgain();
    ASSERT_TRUE(introduce());
    const std::string first = text("promptLable");
    EXPECT_NE(first, "");
    tap("continueButton");
    EXPECT_NE(text("promptLable"), first);
    tap("continueButton");
    EXPECT_FALSE(exists("promptLable"));

    startAgain();
    EXPECT_FALSE(introduce());
}

TEST_F(IntroductionTest, ClosedInBetweenItComesAgainInTheNextRun) {
    startAgain();
    ASSERT_TRUE(introduce());
    tap("introduction");
    EXPECT_FALSE(exists("promptLable"));
    EXPECT_FALSE(introduce());

    startAgain();
    EXPECT_TRUE(introduce());
    tap("noPromptButtonButton");
    startAgain();
    EXPECT_FALSE(introduce());
}

TEST_F(IntroductionTest, NothingIsIntroducedAgainstThePlayersWishOrInTheTutorial) {
    signIn("guideId: 8");
    EXPECT_FALSE(introduce());
    signIn("guideId: 9");
    EXPECT_FALSE(introduce(999));  // nobody waits there
    engine::Settings::instance().set("dec", true);
    EXPECT_FALSE(introduce());
    engine::Settings::instance().set("dec", false);
    EXPECT_TRUE(introduce());
    EXPECT_FALSE(introduce());  // the one before goes all the same
    EXPECT_FALSE(exists("promptLable"));
}

}  // namespace
