#pragma once

#include <map>
#include <memory>
#include <utility>

#include "engine/base/HandlerScope.h"
#include "engine/base/LiveList.h"

namespace CoreMVC {

// Observers by id, called in the order in which they were added; all may change during a delivery.
template <class Observer>
class ObserverLists {
  public:
    void add(int id, std::shared_ptr<Observer> observer) { lists_[id].add(std::move(observer)); }

    bool contains(int id) const {
        const auto found = lists_.find(id);
        return found != lists_.end() && !found->second.empty();
    }

    void remove(int id, const Observer* observer) {
        const auto found = lists_.find(id);
        if (found != lists_.end())
            found->second.removeIf([&](const Observer& other) { return &other == observer; });
    }

    template <class Matches>
    void removeAll(Matches matches) {
        for (auto& [id, list] : lists_) list.removeIf(matches);
    }

    template <class Notify>
    void deliver(int id, Notify notify) {
        const auto found = lists_.find(id);
        if (found == lists_.end()) return;
        const engine::HandlerScope scope;
        found->second.forEach(notify);
    }

    // Ends the lists, also from inside one of their own deliveries, which then calls nobody else.
    static void end(std::unique_ptr<ObserverLists> lists) {
        lists->removeAll([](const Observer&) { return true; });
        engine::HandlerScope::keep(std::shared_ptr<ObserverLists>(std::move(lists)));
    }

  private:
    // A map that may grow while it is walked: the destructor of a removed observer may come back to it.
    std::map<int, engine::LiveList<std::shared_ptr<Observer>>> lists_;
};

}  // namespace CoreMVC
