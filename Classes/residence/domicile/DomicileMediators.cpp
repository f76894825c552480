#include "residence/domicile/DomicileMediators.h"

#include "Houses.pb.h"
#include "core/constants/NetCode.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/services/NotificationCenter.h"
#include "residence/domicile/CDomicileHouseDecorationLayer.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/CDomicileMoreHousingLayer.h"
#include "residence/domicile/CDomicileRoomLayer.h"
#include "residence/domicile/CDomicileSpouseWageLayer.h"

using feature::ViewSlot;

std::vector<int> CDomicileRoomMediator::listNotificationInterests() const {
    return {DomicileNote::Counts, DomicileNote::ShowAllHouses, DomicileNote::ShowSpouseWage,
            DomicileNote::CameFromCommunity};
}

void CDomicileRoomMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case DomicileNote::Counts:
            if (const auto* counts = notification.body<const proto::GetFurnitureAndBagInfoResponseData>())
                showHome(*counts);
            break;
        case DomicileNote::ShowAllHouses:
            show<CDomicileMoreHousingLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case DomicileNote::ShowSpouseWage:
            show<CDomicileSpouseWageLayer>(ViewSlot::Main);
            break;
        case DomicileNote::CameFromCommunity:
            fromCommunity_ = true;
            sendNotification(DomicileNote::GetCounts);
            break;
    }
}

void CDomicileRoomMediator::showHome(const proto::GetFurnitureAndBagInfoResponseData& counts) {
    const auto player = DataSource::getInstance().getPlayer();
    *home = {findHouse(player ? player->houses : 0), counts.fu(), counts.bg()};
    if (fromCommunity_) {
        sendNotification(DomicileNote::ShowWarehouse, {}, CDomicileModuleFacade::FromCommunity);
        return;
    }
    show<CDomicileRoomLayer>(ViewSlot::Main, *home);
    engine::NotificationCenter::instance().post(NetCode::G_CONTINUE_GO_HOME);
}

std::vector<int> CDomicileHouseDecorationMediator::listNotificationInterests() const {
    return {DomicileNote::Furniture, PipeCode::P_SEND_TO_BAG_RES};
}

void CDomicileHouseDecorationMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* furniture = notification.body<const proto::GetFurnitureListResponseData>()) {
        show<CDomicileHouseDecorationLayer>(ViewSlot::MainWithoutNavigator, *furniture);
        return;
    }
    const auto shown = screen<CDomicileHouseDecorationLayer>();
    if (shown && feature::succeeded(notification)) shown->reloadPage();
}
