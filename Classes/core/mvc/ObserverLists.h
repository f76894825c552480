#pragma once

#include <algorithm>
#include <cstddef>
#include <iterator>
#include <memory>
#include <unordered_map>
#include <vector>

namespace CoreMVC {

// Observers by id, called in the order in which they were added. Everything may change during a delivery:
// observers added then wait for the next one, removed ones are not called any more but live until the
// delivery is over. That way a delivery neither copies its list nor counts references.
template <class Observer>
class ObserverLists {
  public:
    void add(int id, std::shared_ptr<Observer> observer) { lists_[id].push_back({std::move(observer)}); }

    bool contains(int id) const {
        const auto found = lists_.find(id);
        return found != lists_.end() && std::ranges::any_of(found->second, &Entry::observes);
    }

    // Takes out the first of the id's observations by this observer, if there is one.
    void remove(int id, const Observer* observer) {
        const auto found = lists_.find(id);
        if (found == lists_.end()) return;
        const auto entry = std::ranges::find_if(
            found->second, [&](const Entry& e) { return e.observes && e.observer.get() == observer; });
        if (entry == found->second.end()) return;
        entry->observes = false;
        removed();
    }

    // Takes the matching observers out of the lists of all ids.
    template <class Matches>
    void removeAll(Matches matches) {
        for (auto& [id, list] : lists_)
            for (Entry& entry : list)
                if (matches(*entry.observer)) entry.observes = false;
        removed();
    }

    template <class Notify>
    void deliver(int id, Notify notify) {
        const auto found = lists_.find(id);
        if (found == lists_.end()) return;
        const std::vector<Entry>& list = found->second;
        ++deliveries_;
        const std::size_t count = list.size();
        for (std::size_t i = 0; i < count; ++i)
            if (list[i].observes) notify(*list[i].observer);
        if (--deliveries_ == 0 && hasRemoved_) dropRemoved();
    }

    // Ends the lists, also from inside one of their own deliveries, which then calls nobody else.
    static void end(std::unique_ptr<ObserverLists> lists) {
        lists->removeAll([](const Observer&) { return true; });
        if (lists->deliveries_ == 0) return;
        ObserverLists& delivering = *lists;
        delivering.self_ = std::move(lists);
    }

  private:
    struct Entry {
        std::shared_ptr<Observer> observer;
        bool observes = true;
    };

    void removed() {
        hasRemoved_ = true;
        if (deliveries_ == 0) dropRemoved();
    }

    void dropRemoved() {
        const auto self = std::move(self_);
        // The last reference may be among them, and a destructor may come back to these lists.
        std::vector<Entry> dropped;
        hasRemoved_ = false;
        for (auto list = lists_.begin(); list != lists_.end();) {
            auto& entries = list->second;
            const auto end = std::stable_partition(entries.begin(), entries.end(),
                                                   [](const Entry& entry) { return entry.observes; });
            std::move(end, entries.end(), std::back_inserter(dropped));
            entries.erase(end, entries.end());
            list = entries.empty() ? lists_.erase(list) : std::next(list);
        }
    }

    std::unordered_map<int, std::vector<Entry>> lists_;
    int deliveries_ = 0;
    bool hasRemoved_ = false;
    std::unique_ptr<ObserverLists> self_;  // set when the lists were ended during a delivery
};

}  // namespace CoreMVC
