#include "residence/domicile/DomicileMediators.h"

#include <algorithm>

#include "Houses.pb.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/StartTypes.h"
#include "residence/domicile/CDomicileHouseDecorationLayer.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/CDomicileMoreHousingLayer.h"
#include "residence/domicile/CDomicileRoomLayer.h"
#include "residence/domicile/CDomicileSpouseWageLayer.h"

using feature::ViewSlot;

CDomicileRoomMediator::CDomicileRoomMediator() : ScreenMediator(NAME) {
    tells(DomicileNote::Counts, &CDomicileRoomMediator::showHome);
    opens<CDomicileMoreHousingLayer>(DomicileNote::ShowAllHouses);
    opens<CDomicileSpouseWageLayer>(DomicileNote::ShowSpouseWage, ViewSlot::Main);
    tells(DomicileNote::CameFromCommunity, &CDomicileRoomMediator::enterFromCommunity);
}

void CDomicileRoomMediator::enterFromCommunity() {
    fromCommunity_ = true;
    sendNotification(DomicileNote::GetCounts);
}

void CDomicileRoomMediator::showHome(const proto::GetFurnitureAndBagInfoResponseData& counts) {
    const auto player = DataSource::getInstance().getPlayer();
    *home = {findHouse(player ? player->houses : 0), std::max(counts.fu(), 0), std::max(counts.bg(), 0)};
    if (fromCommunity_) {
        sendNotification(DomicileNote::ShowWarehouse, {}, DomicileStart::FromCommunity);
        return;
    }
    show<CDomicileRoomLayer>(ViewSlot::Main, *home);
}

CDomicileHouseDecorationMediator::CDomicileHouseDecorationMediator() : ScreenMediator(NAME) {
    opens<CDomicileHouseDecorationLayer, proto::GetFurnitureListResponseData>(DomicileNote::Furniture);
    confirms(PipeCode::P_SEND_TO_BAG_RES, &CDomicileHouseDecorationLayer::reloadPage);
}
