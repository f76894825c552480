#include "core/feature/ScreenMediator.h"

#include <utility>

#include "core/modules/ResponsePipe.h"
#include "core/net/Holds.h"

namespace feature {

std::vector<int> ScreenMediator::listNotificationInterests() const {
    std::vector<int> notifications;
    for (const auto& [notification, handler] : handlers_) notifications.push_back(notification);
    return notifications;
}

void ScreenMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto found = handlers_.find(notification.getName());
    if (found != handlers_.end()) found->second(notification);
}

void ScreenMediator::onceAnswered(std::function<void()> show) {
    onceWaitEnds([held = self(), show = std::move(show)] {
        if (const auto alive = held.lock()) show();
    });
}

bool succeeded(const CoreMVC::Notification& notification) {
    const auto* result = notification.body<const ServerResponseInfo>();
    if (!result || result->code == 0) return true;
    showPrompt("ERROR_" + std::to_string(result->code));
    return false;
}

}  // namespace feature
