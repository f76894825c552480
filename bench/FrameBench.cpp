#include <benchmark/benchmark.h>

#include <memory>

#include "engine/scene/Director.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Game.h"
#include "host/driver/Paths.h"

// The time from the start of the library to its first frame, and that of a frame in which nothing happens. A
// frame at 60 frames a second has 16.7 ms.

namespace {

host::Game::Options options() {
    return {"http://127.0.0.1:1", host::paths::Resources, "", {1280, 720}, {}};
}

void startToFirstFrame(benchmark::State& state) {
    for (auto _ : state) {
        auto game = std::make_unique<host::Game>(options());
        game->tick(1.0f / 60);
        state.PauseTiming();  // its end isn't measured
        game.reset();
        state.ResumeTiming();
    }
}

void idleFrame(benchmark::State& state) {
    host::Game game(options());
    const auto parent = std::make_shared<engine::Node>();
    engine::Director::instance().scene()->addChild(parent);
    for (int i = 0; i < state.range(0); ++i) parent->addChild(std::make_shared<engine::Label>("text"));
    for (auto _ : state) engine::Director::instance().tick(1.0f / 60);
}

}  // namespace

BENCHMARK(startToFirstFrame)->Unit(benchmark::kMillisecond);
BENCHMARK(idleFrame)->Arg(0)->Arg(1000)->Unit(benchmark::kMicrosecond);
