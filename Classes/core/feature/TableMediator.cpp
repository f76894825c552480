#include "core/feature/TableMediator.h"

namespace feature {

std::vector<int> TableMediator::listNotificationInterests() const {
    std::vector<int> notifications;
    for (const auto& [notification, handler] : handlers_) notifications.push_back(notification);
    return notifications;
}

void TableMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto found = handlers_.find(notification.getName());
    if (found != handlers_.end()) found->second(notification);
}

}  // namespace feature
