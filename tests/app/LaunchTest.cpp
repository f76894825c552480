#include "app/Launch.h"
#include "core/data/GameClock.h"
#include "core/modules/ModuleId.h"
#include "core/net/CNetManager.h"
#include "core/platform/VXSdk.h"
#include "engine/scene/Director.h"
#include "engine/services/Application.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Settings.h"
#include "tests/support/GameTest.h"

namespace {

using LaunchTest = GameTest;

TEST_F(LaunchTest, WritesTheFirstSettingsOnlyOnce) {
    engine::Settings& settings = engine::Settings::instance();
    for (const char* on : {"music", "effect", "data"}) EXPECT_TRUE(settings.getBool(on)) << on;
    EXPECT_FALSE(settings.getBool("dec", true));
    EXPECT_FLOAT_EQ(settings.getFloat("musicVolume"), 1);
    settings.set("music", false);
    settings.flush();
    relaunch();
    EXPECT_FALSE(settings.getBool("music", true));
}

TEST_F(LaunchTest, ANewDrawingSurfaceKeepsTheGame) {
    const auto listener = std::make_shared<int>(0);
    engine::NotificationCenter::instance().add(listener, "event_come_to_foreground",
                                               [&](engine::AnyRef) { ++*listener; });
    const auto scene = engine::Director::instance().scene();
    launch::rendererInit(1280, 720);
    EXPECT_EQ(engine::Director::instance().scene(), scene);
    EXPECT_EQ(*listener, 1);
}

TEST_F(LaunchTest, WhoHasLeftCanOpenTheGameAgain) {
    EXPECT_TRUE(launch::renderFrame(0));
    VXSdkCallback::exit_callback(-702, "");
    EXPECT_FALSE(launch::renderFrame(1));
    launch::rendererInit(1280, 720);
    EXPECT_TRUE(launch::renderFrame(2));
    EXPECT_EQ(modules().back(), ModuleId::Login);
}

TEST_F(LaunchTest, TheClockCountsTheTimeInTheBackgroundButNothingLeaps) {
    GameClock& clock = GameClock::getInstance();
    const auto moved = std::make_shared<float>(0.0F);
    engine::Director::instance().addFrameListener(moved, [&](float seconds) { *moved += seconds; });
    launch::renderFrame(100);
    const double before = clock.seconds();
    launch::renderFrame(100.05);
    EXPECT_NEAR(*moved, 0.05F, 1e-4);
    engine::Application::current()->didEnterBackground();
    launch::renderFrame(101);
    engine::Application::current()->willEnterForeground();
    launch::renderFrame(100 + 8 * 3600);
    EXPECT_NEAR(clock.seconds() - before, 8 * 3600, 1e-3);
    EXPECT_LT(*moved, 1);
}

}  // namespace
