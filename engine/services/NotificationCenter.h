#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/base/AnyRef.h"

namespace engine {

// Named events. A post reaches its observers at once, in the order in which they were added. Observers may
// come and go during a post: those added then wait for the next one, those removed are not called any more.
class NotificationCenter {
  public:
    using Handler = std::function<void(AnyRef object)>;
    static NotificationCenter& instance();

    // An observer is dropped by itself when its owner is gone. The same owner and name again keep one
    // observation, with the newer handler. The owner lives until its handler returns.
    void add(const std::weak_ptr<void>& owner, const std::string& name, Handler handler);
    void remove(const void* owner, std::string_view name);
    void removeAll(const void* owner);
    bool hasObserver(std::string_view name) const;
    void post(std::string_view name, AnyRef object = {});
    void reset();

  private:
    NotificationCenter();
    ~NotificationCenter();
    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace engine
