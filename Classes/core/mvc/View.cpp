#include "core/mvc/View.h"

#include "core/mvc/Facade.h"

namespace CoreMVC {

void View::registerObserver(int name, std::shared_ptr<NotificationHandler> observer) {
    observers_->add(name, std::move(observer));
}

// An observer may end this core: nothing may follow the delivery.
void View::notifyObservers(const Notification& notification) {
    observers_->deliver(notification.getName(),
                        [&](NotificationHandler& observer) { observer.handleNotification(notification); });
}

void View::registerMediator(std::shared_ptr<Mediator> mediator) {
    if (!mediators_.try_emplace(mediator->getMediatorName(), mediator).second) return;
    mediator->initializeNotifier(facade_.shared_from_this());
    for (const int name : mediator->listNotificationInterests()) registerObserver(name, mediator);
    mediator->onRegister();
}

std::shared_ptr<Mediator> View::retrieveMediator(std::string_view name) const {
    const auto found = mediators_.find(name);
    return found == mediators_.end() ? nullptr : found->second;
}

std::shared_ptr<Mediator> View::removeMediator(std::string_view name) {
    const auto found = mediators_.find(name);
    if (found == mediators_.end()) return nullptr;
    const auto mediator = std::move(found->second);
    mediators_.erase(found);
    observers_->removeAll([&](const NotificationHandler& observer) { return &observer == mediator.get(); });
    mediator->onRemove();
    return mediator;
}

void View::removeMediators() {
    while (!mediators_.empty()) removeMediator(mediators_.begin()->first);
}

}  // namespace CoreMVC
