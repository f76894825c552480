#include "residence/domicile/CDomicileResponseProxy.h"

#include "Houses.pb.h"
#include "core/mvc/Facade.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/CDomicileRequestProxy.h"

CDomicileResponseProxy::CDomicileResponseProxy() : ResponseProxy(NAME) {
    on(&CDomicileResponseProxy::onGetHouseListRes);
    on(&CDomicileResponseProxy::onGetFurnitureAndBagInfoRes);
}

void CDomicileResponseProxy::onGetHouseListRes(const proto::GetFurnitureListResponseData& furniture) {
    const auto requests = getFacade().proxy<CDomicileRequestProxy>();
    if (requests && requests->takeFurnitureQuestion()) sendNotification(DomicileNote::Furniture, &furniture);
}

void CDomicileResponseProxy::onGetFurnitureAndBagInfoRes(
    const proto::GetFurnitureAndBagInfoResponseData& counts) {
    const auto requests = getFacade().proxy<CDomicileRequestProxy>();
    if (requests && requests->takeCountsQuestion()) sendNotification(DomicileNote::Counts, &counts);
}
