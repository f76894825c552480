#include "shopping/shared/ShopMediator.h"

#include "shopping/shared/ShopScreen.h"

std::vector<int> ShopMediator::listNotificationInterests() const {
    std::vector<int> notifications;
    for (const auto& [notification, handler] : handlers_) notifications.push_back(notification);
    return notifications;
}

void ShopMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto found = handlers_.find(notification.getName());
    if (found != handlers_.end()) found->second(notification);
}

void ShopMediator::sells() {
    on(PipeCode::P_BUY_ITEM_RES, [this](const CoreMVC::Notification& notification) {
        const auto shop = screen<GoodsShop>();
        if (shop && feature::succeeded(notification)) shop->purchased();
    });
}
