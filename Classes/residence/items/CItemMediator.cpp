#include "residence/items/CItemMediator.h"

#include "core/modules/StartTypes.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/CDomicileSelectFurnitureLayer.h"
#include "residence/items/ItemWarehouseLayer.h"

CItemMediator::CItemMediator() : ScreenMediator(NAME) {
    tells(DomicileNote::ShowWarehouse, &CItemMediator::showWarehouse);
    opens<CDomicileSelectFurnitureLayer>(DomicileNote::ShowFurnitureChoice);
    tells(PipeCode::P_USE_ITEM_RES, &CItemMediator::itemUsed);
    confirms(PipeCode::P_SELL_ITEM_RES, &ItemWarehouseLayer::sellItemSuccessCallback);
}

void CItemMediator::showWarehouse(const CoreMVC::Notification& notification) {
    show<ItemWarehouseLayer>(feature::ViewSlot::MainWithoutNavigator,
                             notification.getType() == DomicileStart::FromCommunity);
}

void CItemMediator::itemUsed(const CoreMVC::Notification& answer) {
    const auto warehouse = screen<ItemWarehouseLayer>();
    const auto furniture = screen<CDomicileSelectFurnitureLayer>();
    if ((!warehouse && !furniture) || !feature::succeeded(answer)) return;
    if (furniture) return furniture->useItemResponse();
    warehouse->useItemResponse();
    feature::reportTask(TaskEvent::UsedAnItem);
}
