#pragma once

#include <memory>

namespace engine {

// Open while somebody's handler runs (a touch, a timer, an action, a notification, onEnter, onExit). What is
// taken off the scene meanwhile lives until the outermost handler has returned, so that a handler may remove
// its own node, screen or scene and go on. Main thread only.
class HandlerScope {
  public:
    HandlerScope() { ++open_; }
    ~HandlerScope() {
        if (--open_ == 0 && kept_) release();
    }
    HandlerScope(const HandlerScope&) = delete;
    HandlerScope& operator=(const HandlerScope&) = delete;

    static void keep(std::shared_ptr<void> object);

  private:
    static void release();
    static inline int open_ = 0;
    static inline bool kept_ = false;
};

}  // namespace engine
