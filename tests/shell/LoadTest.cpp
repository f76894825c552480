#include <filesystem>

#include "engine/scene/Sprite.h"
#include "engine/services/Files.h"
#include "tests/support/GameTest.h"

namespace {

class LoadTest : public GameTest {
  protected:
    void leaveSplash() {
        tap("company_logo");
        settle();
    }
};

TEST_F(LoadTest, TheSplashLeadsOnByItself) {
    tick(4.9f);
    EXPECT_TRUE(exists("company_logo"));
    tick(0.2f);
    EXPECT_FALSE(exists("company_logo"));
    settle();
    EXPECT_TRUE(exists("btn_enter"));
}

TEST_F(LoadTest, InstallsANewPackageOnceAndPrefersItsFiles) {
    leaveSplash();
    EXPECT_EQ(server().requests("/config.zip").size(), 1u);
    const std::string installed = dataFolder() + "/Resources/data/language_zh.json";
    EXPECT_TRUE(
        std::filesystem::equivalent(engine::Files::instance().resolve("data/language_zh.json"), installed));
    EXPECT_TRUE(exists("btn_enter"));  // a packaged layout, which the new files don't have

    relaunch();
    leaveSplash();
    EXPECT_EQ(server().requests("/config.zip").size(), 1u);
    EXPECT_TRUE(exists("btn_enter"));
}

TEST_F(LoadTest, ShowsTheProgress) {
    server().disturb("/config.zip", host::Fault::Hold);
    tap("company_logo");
    ASSERT_TRUE(server().waitFor("/config.zip"));
    tick(0.1f);
    EXPECT_FALSE(shown("loadingbar_bg_img"));

    server().release();
    for (int frame = 0; frame < 100'000 && exists("loading_bar") && text("loading_label") != "100%"; frame++)
        tick(1 / 60.0f);
    ASSERT_TRUE(exists("loading_bar"));
    EXPECT_TRUE(shown("loadingbar_bg_img"));
    EXPECT_FALSE(shown("loading_light"));
    settle();
}

TEST_F(LoadTest, WithoutTheServerThePlayerCanTryAgain) {
    server().disturb("/version.txt", host::Fault::Drop, 2);
    leaveSplash();
    EXPECT_FALSE(exists("btn_enter"));
    tap("retry_btn");
    settle();
    tap("retry_btn");
    settle();
    EXPECT_FALSE(exists("retry_btn"));
    EXPECT_TRUE(exists("btn_enter"));
}

TEST_F(LoadTest, ADamagedPackageStopsNobody) {
    server().answerBytes("/config.zip", "no package");
    leaveSplash();
    EXPECT_TRUE(exists("btn_enter"));
}

}  // namespace
