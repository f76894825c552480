#pragma once

#include <map>
#include <memory>
#include <mutex>

#include "core/net/MessageWrapper.h"

// Puts server pushes back into the server's order. Orders run from 1 to 65,535 and start again at 1. Safe
// from every thread.
class PushQueue {
  public:
    enum class Arrival { Kept, Released, TooFarAhead };

    // A wrapper without a message holds a place that is stepped over.
    Arrival add(int order, std::unique_ptr<MessageWrapper> push);
    // The push whose turn it is, or null.
    std::unique_ptr<MessageWrapper> take();
    bool ready() const;
    int expectedOrder() const;
    void reset();

  private:
    void stepOverEmpty();

    mutable std::mutex mutex_;
    std::map<int, std::unique_ptr<MessageWrapper>> waiting_;
    int expected_ = 1;
};
