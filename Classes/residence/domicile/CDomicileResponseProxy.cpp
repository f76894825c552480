#include "residence/domicile/CDomicileResponseProxy.h"

#include "Houses.pb.h"
#include "residence/domicile/CDomicileModuleFacade.h"

void CDomicileResponseProxy::awaitFurniture() {
    onNext(&CDomicileResponseProxy::onGetHouseListRes);
}

void CDomicileResponseProxy::awaitCounts() {
    onNext(&CDomicileResponseProxy::onGetFurnitureAndBagInfoRes);
}

void CDomicileResponseProxy::onGetHouseListRes(const proto::GetFurnitureListResponseData& furniture) {
    sendNotification(DomicileNote::Furniture, &furniture);
}

void CDomicileResponseProxy::onGetFurnitureAndBagInfoRes(
    const proto::GetFurnitureAndBagInfoResponseData& counts) {
    sendNotification(DomicileNote::Counts, &counts);
}
