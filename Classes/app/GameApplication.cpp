#include "app/GameApplication.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>
#include <utility>

#include "core/constants/Deployment.h"
#include "core/data/GameClock.h"
#include "core/net/CNetManager.h"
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

}  // namespace

bool GameApplication::didFinishLaunching() {
    const auto& key = deployment().textureKey;
    engine::setTextureKey({key[0], key[1], key[2], key[3]});
    AnalyticsSdk::startWithAppkey(deployment().analyticsKey, "VX");
    VXSdk::start();
    const std::time_t now = std::time(nullptr);
    srand48(now);
    GameClock::getInstance().set(static_cast<double>(now));

    ResolutionAdapter::getInstance().reviseVirtualScreen();
    engine::Settings::instance().open();
    engine::Director::instance().runScene(GameScene::getInstance());
    CNetManager::getInstance();  // moves the clock with each frame
    writeFirstSettings();
    return true;
}

void GameApplication::didEnterBackground() {
    engine::Director::instance().stopFrameLoop();
    AnalyticsSdk::applicationDidEnterBackground();
}

void GameApplication::willEnterForeground() {
    engine::Director::instance().startFrameLoop();
    AnalyticsSdk::applicationWillEnterForeground();
}

void GameApplication::drawFrame(double now) {
    constexpr double LongestStep = 0.1;
    engine::Director& director = engine::Director::instance();
    if (!director.frameLoopRuns()) return;
    const double passed = now - std::exchange(lastFrame_, now).value_or(now);
    const double step = std::min(passed, LongestStep);
    GameClock::getInstance().advance(passed - step);
    director.tick(static_cast<float>(step));
}

GameApplication::~GameApplication() {
    engine::log("analytics sdk end============================>");
    AnalyticsSdk::end();
}
