#include "engine/services/NotificationCenter.h"

#include <string_view>
#include <unordered_map>

#include "engine/base/HandlerScope.h"
#include "engine/base/LiveList.h"

namespace engine {

namespace {

struct Observer {
    std::weak_ptr<void> owner;
    const void* address;
    NotificationCenter::Handler handler;

    bool isGone() const { return owner.expired(); }
};

struct NameHash {
    using is_transparent = void;
    std::size_t operator()(std::string_view name) const { return std::hash<std::string_view>()(name); }
};

}  // namespace

struct NotificationCenter::State {
    using Observers = LiveList<std::unique_ptr<Observer>>;
    // Names stay when their last observer goes: there are few, and a post may be under way.
    std::unordered_map<std::string, Observers, NameHash, std::equal_to<>> observers;
};

NotificationCenter& NotificationCenter::instance() {
    static NotificationCenter center;
    return center;
}

NotificationCenter::NotificationCenter() : state_(std::make_unique<State>()) {}
NotificationCenter::~NotificationCenter() = default;

void NotificationCenter::add(const std::weak_ptr<void>& owner, const std::string& name, Handler handler) {
    const auto alive = owner.lock();
    if (!alive || !handler) return;
    auto& observers = state_->observers[name];
    observers.removeIf(std::mem_fn(&Observer::isGone));
    observers.replace([&](const Observer& other) { return other.address == alive.get(); },
                      std::make_unique<Observer>(Observer{owner, alive.get(), std::move(handler)}));
}

void NotificationCenter::remove(const void* owner, std::string_view name) {
    const auto found = state_->observers.find(name);
    if (found != state_->observers.end())
        found->second.removeIf([&](const Observer& observer) { return observer.address == owner; });
}

void NotificationCenter::removeAll(const void* owner) {
    for (auto& [name, observers] : state_->observers)
        observers.removeIf([&](const Observer& observer) { return observer.address == owner; });
}

bool NotificationCenter::hasObserver(std::string_view name) const {
    const auto found = state_->observers.find(name);
    return found != state_->observers.end() &&
           found->second.has([](const Observer& observer) { return !observer.isGone(); });
}

void NotificationCenter::post(std::string_view name, AnyRef object) {
    const auto found = state_->observers.find(name);
    if (found == state_->observers.end()) return;
    const HandlerScope scope;
    bool anyGone = false;
    auto& observers = found->second;
    observers.forEach([&](const Observer& observer) {
        if (const auto owner = observer.owner.lock())
            observer.handler(object);
        else
            anyGone = true;
    });
    if (anyGone) observers.removeIf(std::mem_fn(&Observer::isGone));
}

void NotificationCenter::reset() {
    for (auto& [name, observers] : state_->observers) observers.clear();
}

}  // namespace engine
