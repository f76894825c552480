#pragma once

#include <algorithm>
#include <cstddef>
#include <iterator>
#include <memory>
#include <unordered_map>
#include <utility>
#include <vector>

namespace CoreMVC {

// Observers by id, called in the order in which they were added. Everything may change during a delivery:
// observers added then wait for the next one, removed ones are not called any more but live until the
// delivery is over. That way a delivery neither copies its list nor counts references.
template <class Observer>
class ObserverLists {
  public:
    void add(int id, std::shared_ptr<Observer> observer) { lists_[id].push_back(std::move(observer)); }

    bool contains(int id) const {
        const auto found = lists_.find(id);
        return found != lists_.end() && std::ranges::any_of(found->second, isPresent);
    }

    // Takes out the first of the id's observations by this observer, if there is one.
    void remove(int id, const Observer* observer) {
        const auto found = lists_.find(id);
        if (found == lists_.end()) return;
        const auto place = std::ranges::find(found->second, observer, &Pointer::get);
        if (place != found->second.end()) removed_.push_back(std::exchange(*place, nullptr));
        if (deliveries_ == 0) tidy();
    }

    // Takes the matching observers out of the lists of all ids.
    template <class Matches>
    void removeAll(Matches matches) {
        for (auto& [id, list] : lists_)
            for (Pointer& observer : list)
                if (observer && matches(*observer)) removed_.push_back(std::exchange(observer, nullptr));
        if (deliveries_ == 0) tidy();
    }

    template <class Notify>
    void deliver(int id, Notify notify) {
        const auto found = lists_.find(id);
        if (found == lists_.end()) return;
        const List& list = found->second;
        ++deliveries_;
        for (std::size_t i = 0, count = list.size(); i < count; ++i)
            if (list[i]) notify(*list[i]);
        if (--deliveries_ == 0 && !removed_.empty()) tidy();
    }

    // Ends the lists, also from inside one of their own deliveries, which then calls nobody else.
    static void end(std::unique_ptr<ObserverLists> lists) {
        lists->removeAll([](const Observer&) { return true; });
        ObserverLists& ended = *lists;
        if (ended.deliveries_ > 0) ended.self_ = std::move(lists);
    }

  private:
    using Pointer = std::shared_ptr<Observer>;
    using List = std::vector<Pointer>;

    static bool isPresent(const Pointer& observer) { return observer != nullptr; }

    void tidy() {
        // Both go last: the destructor of an observer may come back to these lists.
        const auto self = std::move(self_);
        const auto removed = std::exchange(removed_, {});
        for (auto list = lists_.begin(); list != lists_.end();) {
            std::erase(list->second, nullptr);
            list = list->second.empty() ? lists_.erase(list) : std::next(list);
        }
    }

    std::unordered_map<int, List> lists_;
    List removed_;
    int deliveries_ = 0;
    std::unique_ptr<ObserverLists> self_;  // set when the lists were ended during a delivery
};

}  // namespace CoreMVC
