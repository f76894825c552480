#pragma once

#include "engine/base/AnyRef.h"

namespace CoreMVC {

// What happened, in numbers that the sender and its observers agree on. Notification and body live only while
// they are delivered: an observer copies what it keeps.
class Notification {
  public:
    explicit Notification(int name, engine::AnyRef body = {}, int type = 0)
        : name_(name), type_(type), body_(body) {}

    int getName() const { return name_; }
    int getType() const { return type_; }
    engine::AnyRef getBody() const { return body_; }

    // The body as a T, or null when there is none or it is something else.
    template <class T>
    T* body() const {
        return body_.as<T>();
    }

  private:
    int name_;
    int type_;
    engine::AnyRef body_;
};

class NotificationHandler {
  public:
    virtual ~NotificationHandler() = default;
    virtual void handleNotification(const Notification& notification) = 0;
};

}  // namespace CoreMVC
