/*
 * A bounded queue behind a mutex: when it is full, the oldest entry makes room for the new one,
 * and take() hands over the entries in the order they came.
 */
#pragma once

#include <deque>
#include <mutex>
#include <utility>
#include <vector>

namespace engine {

// The newest entries until somebody takes them. Safe from every thread.
template <class Entry>
class Recent {
  public:
    void add(Entry entry) {
        const std::lock_guard lock(mutex_);
        if (entries_.size() == Limit) entries_.pop_front();
        entries_.push_back(std::move(entry));
    }

    std::vector<Entry> take() {
        const std::lock_guard lock(mutex_);
        // Moving leaves hollow entries in the deque, so they are cleared under the same lock,
        // before another thread can add or take.
        std::vector<Entry> taken(std::make_move_iterator(entries_.begin()),
                                 std::make_move_iterator(entries_.end()));
        entries_.clear();
        return taken;
    }

  private:
    static constexpr std::size_t Limit = 10'000;
    std::mutex mutex_;
    std::deque<Entry> entries_;
};

}  // namespace engine
