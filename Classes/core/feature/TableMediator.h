#pragma once

#include <functional>
#include <map>

#include "core/feature/ScreenMediator.h"

namespace feature {

// Who introduces a place on the first visit; 0: nobody.
struct Introduction {
    const char* prompt = "";
    int id = 0;
};

// A mediator that says in its constructor what it does on which notification.
class TableMediator : public ScreenMediator {
  public:
    using ScreenMediator::ScreenMediator;
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  protected:
    void on(int notification, std::function<void(const CoreMVC::Notification&)> handler) {
        handlers_[notification] = std::move(handler);
    }
    // Shows a new screen.
    template <class Shown>
    void opens(int notification, Introduction introduction = {}) {
        on(notification, [this, introduction](const auto&) { open<Shown>(introduction); });
    }
    // Shows a new screen of what the notification brings.
    template <class Shown, class Body>
    void opens(int notification, Introduction introduction = {}) {
        on(notification, [this, introduction](const CoreMVC::Notification& note) {
            if (const auto* body = note.body<const Body>()) open<Shown>(introduction, *body);
        });
    }
    // Hands what the notification brings to the screen, if that is open.
    template <class Shown, class Body>
    void tells(int notification, void (Shown::*method)(const Body&)) {
        on(notification, [this, method](const CoreMVC::Notification& note) {
            const auto shown = screen<Shown>();
            const auto* body = note.body<const Body>();
            if (shown && body) (shown.get()->*method)(*body);
        });
    }
    // Tells the screen, if that is open, that the server has done what it asked for.
    template <class Shown>
    void confirms(int notification, void (Shown::*method)()) {
        on(notification, [this, method](const CoreMVC::Notification& note) {
            const auto shown = screen<Shown>();
            if (shown && succeeded(note)) (shown.get()->*method)();
        });
    }

  private:
    template <class Shown, class... Arguments>
    void open(Introduction introduction, const Arguments&... arguments) {
        show<Shown>(ViewSlot::MainWithoutNavigator, arguments...);
        if (introduction.id) showIntro(introduction.prompt, introduction.id);
    }
    std::map<int, std::function<void(const CoreMVC::Notification&)>> handlers_;
};

}  // namespace feature
