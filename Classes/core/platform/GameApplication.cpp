#include "core/platform/GameApplication.h"

#include <cstdlib>
#include <ctime>
#include <utility>

#include "core/constants/Deployment.h"
#include "core/data/GameClock.h"
#include "core/platform/ResolutionAdapter.h"
#include "core/platform/VXSdk.h"
#include "core/ui/GameScene.h"
#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "engine/services/Settings.h"

namespace {

// "data" comes last: it tells that the others are there.
void writeFirstSettings() {
    engine::Settings& settings = engine::Settings::instance();
    if (settings.getBool("data")) return;
    settings.set("dec", false);
    settings.set("battle", false);
    settings.set("music", true);
    settings.set("musicVolume", 1.0f);
    settings.set("effect", true);
    settings.set("effectVolume", 1.0f);
    settings.set("data", true);
    settings.flush();
}

// Also counts while the phone sleeps, whatever its clock is set to.
double secondsSinceBoot() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9;
}

}  // namespace

bool GameApplication::didFinishLaunching() {
    const auto& key = deployment().textureKey;
    engine::setTextureKey({key[0], key[1], key[2], key[3]});
    AnalyticsSdk::startWithAppkey(deployment().analyticsKey, "VX");
    VXSdk::start();
    srand48(std::time(nullptr));

    ResolutionAdapter::getInstance().reviseVirtualScreen();
    engine::Settings::instance().open();
    engine::Director::instance().runScene(GameScene::getInstance());
    writeFirstSettings();
    return true;
}

void GameApplication::didEnterBackground() {
    engine::Director::instance().stopFrameLoop();
    leftAt_ = secondsSinceBoot();
    AnalyticsSdk::applicationDidEnterBackground();
}

void GameApplication::willEnterForeground() {
    engine::Director::instance().startFrameLoop();
    // The phone may say so more than once, also at the start.
    if (const auto left = std::exchange(leftAt_, {}))
        GameClock::getInstance().advance(secondsSinceBoot() - *left);
    AnalyticsSdk::applicationWillEnterForeground();
}

GameApplication::~GameApplication() {
    engine::log("analytics sdk end============================>");
    AnalyticsSdk::end();
}
