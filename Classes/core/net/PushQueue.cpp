#include "core/net/PushQueue.h"

namespace {

constexpr int LastOrder = 65535;
constexpr int MostAhead = 4096;

int after(int order) {
    return order % LastOrder + 1;
}

}  // namespace

PushQueue::Arrival PushQueue::add(int order, std::unique_ptr<MessageWrapper> push) {
    const std::lock_guard lock(mutex_);
    const int ahead = (order - expected_ + LastOrder) % LastOrder;
    if (ahead > LastOrder / 2) return Arrival::Released;
    if (ahead > MostAhead) return Arrival::TooFarAhead;
    waiting_[order] = std::move(push);
    stepOverEmpty();
    return Arrival::Kept;
}

std::unique_ptr<MessageWrapper> PushQueue::take() {
    const std::lock_guard lock(mutex_);
    auto next = waiting_.extract(expected_);
    if (!next) return nullptr;
    expected_ = after(expected_);
    stepOverEmpty();
    return std::move(next.mapped());
}

bool PushQueue::ready() const {
    const std::lock_guard lock(mutex_);
    return waiting_.contains(expected_);
}

int PushQueue::expectedOrder() const {
    const std::lock_guard lock(mutex_);
    return expected_;
}

void PushQueue::reset() {
    const std::lock_guard lock(mutex_);
    waiting_.clear();
    expected_ = 1;
}

void PushQueue::stepOverEmpty() {
    for (auto next = waiting_.find(expected_); next != waiting_.end() && !next->second->message;
         next = waiting_.find(expected_)) {
        waiting_.erase(next);
        expected_ = after(expected_);
    }
}
