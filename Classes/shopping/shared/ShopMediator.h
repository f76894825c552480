#pragma once

#include <functional>
#include <map>

#include "core/feature/ScreenMediator.h"

// A mediator that says in its constructor what it does on which notification.
class ShopMediator : public feature::ScreenMediator {
  public:
    using ScreenMediator::ScreenMediator;
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  protected:
    // Who introduces a place on the first visit; 0: nobody.
    struct Introduction {
        const char* prompt = "";
        int id = 0;
    };

    void on(int notification, std::function<void(const CoreMVC::Notification&)> handler) {
        handlers_[notification] = std::move(handler);
    }
    // Shows a new screen.
    template <class Shop>
    void opens(int notification, Introduction introduction) {
        on(notification, [this, introduction](const auto&) { open<Shop>(introduction); });
    }
    // Shows a new screen of what the notification brings.
    template <class Shop, class Body>
    void opens(int notification, Introduction introduction = {}) {
        on(notification, [this, introduction](const CoreMVC::Notification& note) {
            if (const auto* body = note.body<const Body>()) open<Shop>(introduction, *body);
        });
    }
    // Hands what the notification brings to the screen, if that is open.
    template <class Shop, class Body>
    void tells(int notification, void (Shop::*method)(const Body&)) {
        on(notification, [this, method](const CoreMVC::Notification& note) {
            const auto shop = screen<Shop>();
            const auto* body = note.body<const Body>();
            if (shop && body) (shop.get()->*method)(*body);
        });
    }
    // Tells the open shop of its purchases.
    void sells();

  private:
    template <class Shop, class... Arguments>
    void open(Introduction introduction, const Arguments&... arguments) {
        show<Shop>(feature::ViewSlot::MainWithoutNavigator, arguments...);
        if (introduction.id) feature::showIntro(introduction.prompt, introduction.id);
    }
    std::map<int, std::function<void(const CoreMVC::Notification&)>> handlers_;
};
