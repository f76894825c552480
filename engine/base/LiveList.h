#pragma once

#include <algorithm>
#include <memory>
#include <utility>
#include <vector>

namespace engine {

// A list of pointers that may change while it is walked: what is added then waits for the next walk, what is
// removed is not visited any more but lives until the walk is over.
template <class Pointer>
class LiveList {
  public:
    void add(Pointer item) { items_.push_back(std::move(item)); }

    template <class Visitor>
    void forEach(Visitor visit) {
        ++walks_;
        for (std::size_t i = 0, count = items_.size(); i < count; ++i)
            if (items_[i]) visit(*items_[i]);
        if (--walks_ == 0 && !removed_.empty()) tidy();
    }

    template <class Predicate>
    void removeIf(Predicate matches) {
        for (Pointer& item : items_)
            if (item && matches(*item)) removed_.push_back(std::exchange(item, nullptr));
        if (walks_ == 0 && !removed_.empty()) tidy();
    }
    void clear() {
        removeIf([](const auto&) { return true; });
    }

    // Puts the item in the place of the first match, or at the end.
    template <class Predicate>
    void replace(Predicate matches, Pointer item) {
        const auto place = find(matches);
        if (place == items_.end()) return add(std::move(item));
        removed_.push_back(std::exchange(*place, std::move(item)));
        if (walks_ == 0) tidy();
    }

    template <class Predicate>
    bool has(Predicate matches) const {
        return find(matches) != items_.end();
    }
    bool empty() const {
        return !has([](const auto&) { return true; });
    }

  private:
    template <class Predicate>
    auto find(Predicate matches) const {
        return std::find_if(items_.begin(), items_.end(),
                            [&](const Pointer& item) { return item && matches(*item); });
    }
    template <class Predicate>
    auto find(Predicate matches) {
        return items_.begin() + (std::as_const(*this).find(matches) - items_.cbegin());
    }

    void tidy() {
        std::erase(items_, nullptr);
        // Destructors may come back to this list.
        const auto removed = std::exchange(removed_, {});
    }

    std::vector<Pointer> items_;
    std::vector<Pointer> removed_;
    int walks_ = 0;
};

}  // namespace engine
