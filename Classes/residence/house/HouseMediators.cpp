#include "residence/house/HouseMediators.h"

#include "Houses.pb.h"
#include "residence/house/CDomicileHouseDoorLayer.h"
#include "residence/house/CDomicileInitializeLayer.h"
#include "residence/house/HouseListLayer.h"

CDomicileInitializeMediator::CDomicileInitializeMediator() : ScreenMediator(NAME) {
    opens<CDomicileInitializeLayer, int>(HouseNote::ShowEntrance, feature::ViewSlot::Main);
}

CDomicileHouseDoorMediator::CDomicileHouseDoorMediator() : ScreenMediator(NAME) {
    opens<CDomicileHouseDoorLayer, Deal>(HouseNote::ShowAreas);
    tells(HouseNote::AreaInfo, &CDomicileHouseDoorLayer::setAreaVal);
}

CDomicileHouseHireAndBuyMediator::CDomicileHouseHireAndBuyMediator() : ScreenMediator(NAME) {
    opens<CDomicileBuyHouseLayer, int>(HouseNote::ShowForSale);
    opens<CDomicileHireHouseLayer, int>(HouseNote::ShowForRent);
    confirms(PipeCode::P_SET_HOUSES_RES, &HouseListLayer::onGetHouseSuccess);
}
