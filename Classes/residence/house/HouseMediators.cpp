#include "residence/house/HouseMediators.h"

#include "Houses.pb.h"
#include "residence/house/CDomicileHouseDoorLayer.h"
#include "residence/house/CDomicileInitializeLayer.h"
#include "residence/house/HouseListLayer.h"

using feature::ViewSlot;

std::vector<int> CDomicileInitializeMediator::listNotificationInterests() const {
    return {HouseNote::ShowEntrance};
}

void CDomicileInitializeMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const int* area = notification.body<const int>())
        show<CDomicileInitializeLayer>(ViewSlot::Main, *area);
}

std::vector<int> CDomicileHouseDoorMediator::listNotificationInterests() const {
    return {HouseNote::ShowAreas, HouseNote::AreaInfo};
}

void CDomicileHouseDoorMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* deal = notification.body<const Deal>())
        show<CDomicileHouseDoorLayer>(ViewSlot::MainWithoutNavigator, *deal);
    const auto* info = notification.body<const proto::GetAreaInfoResponseData>();
    const auto areas = screen<CDomicileHouseDoorLayer>();
    if (info && areas) areas->setAreaVal(*info);
}

std::vector<int> CDomicileHouseHireAndBuyMediator::listNotificationInterests() const {
    return {HouseNote::ShowForSale, HouseNote::ShowForRent, PipeCode::P_SET_HOUSES_RES};
}

void CDomicileHouseHireAndBuyMediator::handleNotification(const CoreMVC::Notification& notification) {
    const int* area = notification.body<const int>();
    switch (notification.getName()) {
        case HouseNote::ShowForSale:
            if (area) show<CDomicileBuyHouseLayer>(ViewSlot::MainWithoutNavigator, *area);
            break;
        case HouseNote::ShowForRent:
            if (area) show<CDomicileHireHouseLayer>(ViewSlot::MainWithoutNavigator, *area);
            break;
        case PipeCode::P_SET_HOUSES_RES:
            if (const auto list = screen<HouseListLayer>(); list && feature::succeeded(notification))
                list->onGetHouseSuccess();
            break;
    }
}
