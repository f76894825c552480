#include "residence/items/CItemMediator.h"

#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/CDomicileSelectFurnitureLayer.h"

std::vector<int> CItemMediator::listNotificationInterests() const {
    return {DomicileNote::ShowFurnitureChoice, PipeCode::P_USE_ITEM_RES};
}

void CItemMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == DomicileNote::ShowFurnitureChoice) {
        show<CDomicileSelectFurnitureLayer>(feature::ViewSlot::MainWithoutNavigator);
        return;
    }
    const auto choice = screen<CDomicileSelectFurnitureLayer>();
    if (choice && feature::succeeded(notification)) choice->useItemResponse();
}
