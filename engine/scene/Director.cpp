/*
 * Runs ticks and scene changes over one State. Ticks visit a list of active nodes, which nodes
 * join and leave through activate() and deactivate() as they enter, exit or run out of work.
 * Listeners and node steps run inside a HandlerScope, and runScene() hands the old scene to one,
 * so that its code can finish.
 */
#include "engine/scene/Director.h"

#include "engine/base/HandlerScope.h"
#include "engine/base/LiveList.h"
#include "engine/scene/Activity.h"
#include "engine/scene/Touch.h"
#include "engine/services/Audio.h"
#include "engine/services/HttpClient.h"
#include "engine/services/Updater.h"

namespace engine {

namespace {

// The owner is held weakly: a listener doesn't keep it alive and is dropped in the first tick
// after it has gone.
struct FrameListener {
    std::weak_ptr<void> owner;
    std::function<void(float)> function;
};

constexpr Size DefaultSize{640, 960};

}  // namespace

struct Director::State {
    std::shared_ptr<Node> scene;
    // These pointers own nothing; exit() takes a node off the list.
    LiveList<Node*> activeNodes;
    LiveList<std::unique_ptr<FrameListener>> listeners;
    std::weak_ptr<void> touchBlock;  // shared by all who hold it
    Size frameSize = DefaultSize;
    Size designSize = DefaultSize;
    // startFrameLoop() undoes a stop, while an ended game ignores ticks until reset().
    bool looping = true;
    bool ended = false;
};

Director& Director::instance() {
    static Director director;
    return director;
}

Director::Director() : state_(std::make_unique<State>()) {}
Director::~Director() = default;

void Director::tick(float seconds) {
    if (!state_->looping || state_->ended) return;
    {
        const HandlerScope scope;
        HttpClient::instance().deliver();
        Updater::deliver();
    }
    Audio::instance().tick(seconds);

    state_->listeners.removeIf([](const FrameListener& listener) { return listener.owner.expired(); });
    state_->listeners.forEach([&](FrameListener& listener) {
        const HandlerScope scope;
        // Locked here because an earlier listener may have released this owner; the lock also
        // holds it during the call.
        if (const auto owner = listener.owner.lock()) listener.function(seconds);
    });
    // Timers have a pass of their own before the actions, so an action that a node's timer starts
    // on that node is stepped in this same tick.
    state_->activeNodes.forEach([&](Node& node) {
        const HandlerScope scope;
        node.stepTimers(seconds);
    });
    state_->activeNodes.forEach([&](Node& node) {
        const HandlerScope scope;
        node.stepActions(seconds);
    });
}

void Director::activate(Node& node) {
    // The flag keeps a node from being listed twice, so activity() can call this each time. The
    // node must have its Activity already.
    if (std::exchange(node.activity_->listed, true)) return;
    state_->activeNodes.add(&node);
}

void Director::deactivate(Node& node) {
    if (!std::exchange(node.activity_->listed, false)) return;
    state_->activeNodes.removeIf([&](const Node& other) { return &other == &node; });
}

void Director::stopFrameLoop() {
    state_->looping = false;
}
void Director::startFrameLoop() {
    state_->looping = true;
}
bool Director::frameLoopRuns() const {
    return state_->looping;
}
void Director::end() {
    state_->ended = true;
}
bool Director::hasEnded() const {
    return state_->ended;
}

void Director::runScene(const std::shared_ptr<Node>& scene) {
    if (scene == state_->scene) return;
    const HandlerScope scope;
    // The new scene is in place before the old one exits, so scene() called from the old onExit()
    // gives the new one. Null only ends the old scene.
    if (const auto old = std::exchange(state_->scene, scene)) {
        old->exit();
        old->endActivities();
        HandlerScope::keep(old);
    }
    // The old scene's last words may have been to run yet another one.
    if (scene && state_->scene == scene && !scene->isRunning()) scene->enter();
}

std::shared_ptr<Node> Director::scene() const {
    return state_->scene;
}

void Director::addFrameListener(const std::weak_ptr<void>& owner, std::function<void(float)> listener) {
    state_->listeners.add(std::make_unique<FrameListener>(FrameListener{owner, std::move(listener)}));
}

void Director::setFrameSize(Size pixels) {
    state_->frameSize = pixels;
}
Size Director::frameSize() const {
    return state_->frameSize;
}
void Director::setDesignSize(Size units) {
    state_->designSize = units;
}
Size Director::designSize() const {
    return state_->designSize;
}

std::shared_ptr<void> Director::blockTouches() {
    if (auto block = state_->touchBlock.lock()) return block;
    std::shared_ptr<void> block = std::make_shared<char>();
    // Stored before the cancel, so touchesBlocked() is already true while touches are being
    // cancelled.
    state_->touchBlock = block;
    TouchDispatcher::instance().cancel();
    return block;
}

bool Director::touchesBlocked() const {
    return !state_->touchBlock.expired();
}

void Director::reset() {
    // The scene goes first, while the sizes its onExit() may ask for still stand.
    runScene(nullptr);
    TouchDispatcher::instance().cancel();
    // Not a new state: the caller may be inside a tick.
    state_->listeners.clear();
    state_->touchBlock.reset();
    state_->frameSize = state_->designSize = DefaultSize;
    state_->looping = true;
    state_->ended = false;
}

}  // namespace engine
