#pragma once

#include "core/feature/Screen.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/mvc/Mediator.h"

namespace feature {

// A mediator that shows screens and speaks to the one it showed last. Neither keeps the other alive. A new
// screen is linked before the old one leaves, so a leaving screen only ends a link that still means it.
class ScreenMediator : public CoreMVC::Mediator {
  public:
    using Mediator::Mediator;

    // The linked screen, if it is still there and is a T.
    template <class T>
    std::shared_ptr<T> screen() const {
        return std::dynamic_pointer_cast<T>(screen_.lock());
    }
    void link(const std::shared_ptr<engine::Node>& screen) { screen_ = screen; }
    void unlink(const engine::Node* screen) {
        if (screen_.lock().get() == screen) screen_.reset();
    }

  protected:
    // Makes a screen for this mediator, links it and puts it on the game scene.
    template <class T, class... Arguments>
    std::shared_ptr<T> show(ViewSlot slot, Arguments&&... arguments) {
        auto made = engine::create<T>(self(), std::forward<Arguments>(arguments)...);
        if (!made) return nullptr;
        link(made);
        showView(made, slot);
        return made;
    }
    std::weak_ptr<ScreenMediator> self() {
        return std::static_pointer_cast<ScreenMediator>(CoreMVC::Mediator::shared_from_this());
    }

  private:
    std::weak_ptr<engine::Node> screen_;
};

// The generic answer to a request comes with any result code. True for success; otherwise shows the text of
// the error, ends the wait, and the caller changes nothing.
bool succeeded(const CoreMVC::Notification& notification);

}  // namespace feature
