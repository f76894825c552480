#include "residence/items/CItemMediator.h"

#include "core/modules/PipeManager.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/CDomicileSelectFurnitureLayer.h"
#include "residence/items/ItemWarehouseLayer.h"

using feature::ViewSlot;

std::vector<int> CItemMediator::listNotificationInterests() const {
    return {DomicileNote::ShowWarehouse, DomicileNote::ShowFurnitureChoice, PipeCode::P_USE_ITEM_RES,
            PipeCode::P_SELL_ITEM_RES};
}

void CItemMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case DomicileNote::ShowWarehouse:
            show<ItemWarehouseLayer>(ViewSlot::MainWithoutNavigator,
                                     notification.getType() == CDomicileModuleFacade::FromCommunity);
            break;
        case DomicileNote::ShowFurnitureChoice:
            show<CDomicileSelectFurnitureLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case PipeCode::P_USE_ITEM_RES:
            itemUsed(notification);
            break;
        case PipeCode::P_SELL_ITEM_RES:
            if (const auto warehouse = screen<ItemWarehouseLayer>();
                warehouse && feature::succeeded(notification))
                warehouse->sellItemSuccessCallback();
            break;
    }
}

void CItemMediator::itemUsed(const CoreMVC::Notification& answer) {
    const auto warehouse = screen<ItemWarehouseLayer>();
    const auto furniture = screen<CDomicileSelectFurnitureLayer>();
    if ((!warehouse && !furniture) || !feature::succeeded(answer)) return;
    if (furniture) return furniture->useItemResponse();
    warehouse->useItemResponse();
    feature::reportTask(TaskEvent::UsedAnItem);
}
