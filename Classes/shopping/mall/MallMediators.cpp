#include "shopping/mall/MallMediators.h"

#include "Company.pb.h"
#include "Consume.pb.h"
#include "Houses.pb.h"
#include "core/modules/ResponsePipe.h"
#include "core/modules/StartTypes.h"
#include "shopping/mall/CMallBuyWeaponsLayer.h"
#include "shopping/mall/CMallCommunicationGiftBuyLayer.h"
#include "shopping/mall/CMallHomePlaceBuyHouseLayer.h"
#include "shopping/mall/CMallHomePlaceSalesLayer.h"
#include "shopping/mall/CMallLayer.h"
#include "shopping/mall/CMallMerchantLayers.h"
#include "shopping/mall/CMallModuleFacade.h"
#include "shopping/mall/CMallTopGradeBusinessLayer.h"
#include "shopping/mall/CompanyShops.h"

CMallMediator::CMallMediator() : ScreenMediator(NAME) {
    tells(MallNote::ShowFirst, &CMallMediator::showFirst);
}

void CMallMediator::showFirst(const CoreMVC::Notification& start) {
    const int startType = start.getType();
    constexpr int Shops[] = {MallNote::OpenBusinesses, MallNote::GetStores,  MallNote::OpenFurniture,
                             MallNote::OpenGifts,      MallNote::GetCompany, MallNote::OpenWeapons};
    if (startType == MallStart::CompanyEquipment) openedByCompany_ = true;
    if (startType >= 1 && startType <= static_cast<int>(std::size(Shops)))
        sendNotification(Shops[startType - 1]);
    else
        show<CMallLayer>(feature::ViewSlot::Main);
}

CMallBusinessEquipmentShopMediator::CMallBusinessEquipmentShopMediator() : ScreenMediator(NAME) {
    opens<CMallCompanBuyEquipMentLayer, proto::EnterpriseInfoResponseData>(
        MallNote::Company, {"CMallCompanBuyEquipMentLayerAnimation", 12});
    opens<CMallCompanyActiveBuinessLayer, proto::EnterpriseInfoResponseData>(MallNote::OpenActivities);
    confirms(PipeCode::P_BUY_ITEM_RES, &GoodsShop::purchased);
}

CMallPlayerExperienceStoreMediator::CMallPlayerExperienceStoreMediator() : ScreenMediator(NAME) {
    opens<CMallMerchantExperienceLayer, proto::GetThirdPartyStoreListResponseData>(
        MallNote::Stores, {"CMallMerchantExperienceLayerAnimation", 9});
    opens<CMallMerchantEnterShopLayer, proto::GetThirdPartyStoreInfoResponseData>(MallNote::Store);
}

CMallArmorWeaponShopMediator::CMallArmorWeaponShopMediator() : ScreenMediator(NAME) {
    opens<CMallBuyWeaponsLayer>(MallNote::OpenWeapons, {"CMallBuyWeaponsLayerAnimation", 13});
    confirms(PipeCode::P_BUY_ITEM_RES, &GoodsShop::purchased);
}

CMallTopGradeBusinessMediator::CMallTopGradeBusinessMediator() : ScreenMediator(NAME) {
    opens<CMallTopGradeBusinessLayer>(MallNote::OpenBusinesses, {"CMallTopGradeBusinessLayerAnimation", 8});
    tellsOnceAnswered(MallNote::Consumed, &CMallTopGradeBusinessLayer::buyFinish);
    tells(MallNote::ExtraConsumptions, &CMallTopGradeBusinessLayer::noneLeft);
}

CMallCommunicationGiftShopMediator::CMallCommunicationGiftShopMediator() : ScreenMediator(NAME) {
    opens<CMallCommunicationGiftBuyLayer>(MallNote::OpenGifts,
                                          {"CMallCommunicationGiftBuyLayerAnimation", 11});
    confirms(PipeCode::P_BUY_ITEM_RES, &GoodsShop::purchased);
}

CMallHomePlaceSalesMediator::CMallHomePlaceSalesMediator() : ScreenMediator(NAME) {
    opens<CMallHomePlaceSalesLayer, proto::SalesInfoResponseData>(MallNote::Sale);
    tells(MallNote::HomeSpace, &CMallHomePlaceSalesLayer::showPlayerFurinteCount);
    tells(PipeCode::P_SALES_BUY_RES, &CMallHomePlaceSalesMediator::bidAnswered);
}

void CMallHomePlaceSalesMediator::bidAnswered(const ServerResponseInfo& result) {
    if (const auto sale = screen<CMallHomePlaceSalesLayer>()) sale->salesOverRes(result);
    if (result.code == 0) feature::reportTask(TaskEvent::BoughtOnSale);
}

CMallHomPlaceBuyHouseMediator::CMallHomPlaceBuyHouseMediator() : ScreenMediator(NAME) {
    opens<CMallHomePlaceBuyHouseLayer>(MallNote::OpenFurniture, {"CMallHomePlaceBuyHouseLayerAnimation", 10});
    tells(MallNote::HomeSpace, &CMallHomePlaceBuyHouseLayer::showPlayerFurinteCount);
    tells(MallNote::OwnFurniture, &CMallHomePlaceBuyHouseLayer::getHouseList);
    confirms(PipeCode::P_BUY_ITEM_RES, &GoodsShop::purchased);
}
