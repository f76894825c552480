#include "shell/load/CLoadMediator.h"

#include "shell/load/CLoadLayer.h"
#include "shell/load/CLoadModuleFacade.h"

std::vector<int> CLoadMediator::listNotificationInterests() const {
    return {LoadNote::ShowProgress};
}

void CLoadMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == LoadNote::ShowProgress)
        show<CLoadLayer>(feature::ViewSlot::MainWithoutNavigator);
}
