#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "core/mvc/Notification.h"
#include "core/mvc/Notifier.h"

namespace CoreMVC {

// Stands between a module's screens and the rest of the module.
class Mediator : public Notifier, public NotificationHandler, public std::enable_shared_from_this<Mediator> {
  public:
    explicit Mediator(std::string name = {}) : name_(std::move(name)) {}

    const std::string& getMediatorName() const { return name_; }

    // The ids it wants to be told of, asked once when it is registered.
    virtual std::vector<int> listNotificationInterests() const { return {}; }
    void handleNotification(const Notification&) override {}
    virtual void onRegister() {}
    virtual void onRemove() {}

  private:
    std::string name_;
};

}  // namespace CoreMVC
