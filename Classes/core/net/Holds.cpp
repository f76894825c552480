#include "core/net/Holds.h"

#include <utility>

#include "core/constants/NetCode.h"
#include "engine/services/NotificationCenter.h"

namespace {

class Hold {
  public:
    Hold(const char* begun, const char* ended) : ended_(ended) {
        engine::NotificationCenter::instance().post(begun);
    }
    ~Hold() { engine::NotificationCenter::instance().post(ended_); }
    Hold(const Hold&) = delete;
    Hold& operator=(const Hold&) = delete;

  private:
    const char* ended_;
};

std::weak_ptr<void> wait, tips;

std::shared_ptr<void> share(std::weak_ptr<void>& current, const char* begun, const char* ended) {
    if (auto held = current.lock()) return held;
    const std::shared_ptr<void> hold = std::make_shared<Hold>(begun, ended);
    current = hold;
    return hold;
}

}  // namespace

std::shared_ptr<void> holdWait() {
    return share(wait, NetCode::G_NET_WAIT_OPEN, NetCode::G_NET_WAIT_CLOSE);
}

bool isWaiting() {
    return !wait.expired();
}

void onceWaitEnds(std::function<void()> then) {
    if (!isWaiting()) return then();
    const auto observer = std::make_shared<int>();  // keeps itself until then
    engine::NotificationCenter::instance().add(
        observer, NetCode::G_NET_WAIT_CLOSE, [observer, then = std::move(then)](engine::AnyRef) {
            if (isWaiting()) return;  // the overlay went, but the wait goes on
            engine::NotificationCenter::instance().removeAll(observer.get());
            then();
        });
}

std::shared_ptr<void> holdTips() {
    return share(tips, NetCode::G_CLOSE_TIP, NetCode::G_SHOW_TIP);
}
