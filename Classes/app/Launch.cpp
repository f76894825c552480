#include "app/Launch.h"

#include <memory>

#include "app/GameApplication.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "core/net/CNetManager.h"
#include "core/platform/MusicManager.h"
#include "engine/scene/Director.h"
#include "engine/services/HttpClient.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Recorder.h"

namespace launch {

namespace {

std::unique_ptr<GameApplication>& application() {
    static std::unique_ptr<GameApplication> current;
    return current;
}

void restoreDrawing() {
    for (const char* step : {"invalidate the state cache", "reload the default shaders",
                             "initialise the drawing primitives", "reload all textures"})
        engine::record("gl", step);
    engine::NotificationCenter::instance().post("event_come_to_foreground");
    engine::record("gl", "restore the defaults");
}

}  // namespace

void rendererInit(int width, int height) {
    // The phone may keep the process of a game that the player has left.
    if (engine::Director::instance().hasEnded()) shutdown();
    if (application()) {
        restoreDrawing();
        return;
    }
    engine::Director::instance().setFrameSize({static_cast<float>(width), static_cast<float>(height)});
    DataSource::getInstance().reset();  // a game before this one has ended it
    application() = std::make_unique<GameApplication>();
    application()->run();
}

bool renderFrame(double now) {
    if (application()) application()->drawFrame(now);
    return !engine::Director::instance().hasEnded();
}

// Modules end first: the end of a wait would make them ask the server again. What all use ends last.
void shutdown() {
    PipeManager::getInstance().shutdown();
    CNetManager::shutdown();
    engine::HttpClient::instance().shutdown();
    engine::Director::instance().reset();
    DataSource::getInstance().shutdown();
    MusicManager::getInstance().endMyMusic();
    application().reset();
    engine::NotificationCenter::instance().reset();
}

}  // namespace launch
