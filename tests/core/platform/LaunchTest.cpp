#include "core/platform/Launch.h"
#include "engine/scene/Director.h"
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

}  // namespace
