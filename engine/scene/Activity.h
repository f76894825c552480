#pragma once

#include "engine/base/LiveList.h"
#include "engine/scene/Node.h"

namespace engine {

// What a node does over time.
struct Node::Activity {
    struct Timer {
        std::string key;
        double interval;
        bool repeats;
        std::function<void()> function;
        double elapsed = 0;
    };

    LiveList<std::unique_ptr<Timer>> timers;
    LiveList<ActionPtr> actions;
    bool listed = false;  // among the director's active nodes

    bool isEmpty() const { return timers.empty() && actions.empty(); }
};

// Ticks are fractions that don't add up exactly: what misses its time by less than this is on time.
constexpr double TimeTolerance = 1e-5;

}  // namespace engine
