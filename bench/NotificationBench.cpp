/*
 * Compares the delivery of a notification through a CoreMVC core with that through a bare sigc++
 * signal. In both cases each listener adds the type, which is 1, to a shared sum, so the work at
 * the receiving end is alike.
 */
#include <benchmark/benchmark.h>
#include <sigc++/sigc++.h>

#include "core/mvc/Facade.h"

namespace {

// Holds a reference to the benchmark's local sum, so it must not be notified after that function
// has ended.
struct Listener : CoreMVC::Mediator {
    Listener(int number, long& sum) : Mediator(std::to_string(number)), sum(sum) {}
    std::vector<int> listNotificationInterests() const override { return {1000}; }
    void handleNotification(const CoreMVC::Notification& notification) override {
        sum += notification.getType();
    }
    void onSignal(int, const void*, int type) { sum += type; }

    long& sum;
};

void notifyCore(benchmark::State& state) {
    long sum = 0;
    const auto core = CoreMVC::Facade::getInstance("bench");
    // The number becomes the mediator's name, which gives each listener a name of its own.
    for (int i = 0; i < state.range(0); ++i) core->registerMediator(std::make_shared<Listener>(i, sum));
    for (auto _ : state) core->sendNotification(1000, &sum, 1);
    benchmark::DoNotOptimize(sum);
    CoreMVC::Facade::removeCore("bench");
}
BENCHMARK(notifyCore)->Arg(1)->Arg(10)->Arg(100);

void notifySignal(benchmark::State& state) {
    long sum = 0;
    // The signal's slots refer to the listeners without owning them. Held by pointer, they keep
    // their addresses while the vector grows, and declared before the signal, they outlive it.
    std::vector<std::unique_ptr<Listener>> listeners;
    sigc::signal<void, int, const void*, int> signal;
    for (int i = 0; i < state.range(0); ++i) {
        listeners.push_back(std::make_unique<Listener>(i, sum));
        signal.connect(sigc::mem_fun(*listeners.back(), &Listener::onSignal));
    }
    for (auto _ : state) signal.emit(1000, &sum, 1);
    benchmark::DoNotOptimize(sum);
}
BENCHMARK(notifySignal)->Arg(1)->Arg(10)->Arg(100);

}  // namespace
