#include "shopping/mall/CMallResponseProxy.h"

#include "Company.pb.h"
#include "Consume.pb.h"
#include "Houses.pb.h"
#include "shopping/mall/CMallModuleFacade.h"

CMallResponseProxy::CMallResponseProxy() : ResponseProxy(NAME) {
    relay<proto::GetThirdPartyStoreListResponseData>(MallNote::Stores);
    relay<proto::GetThirdPartyStoreInfoResponseData>(MallNote::Store);
    relay<proto::ConsumeSysEnterpriseResponseData>(MallNote::Consumed);
    relay<proto::GetAddConsumeCountResponseData>(MallNote::ExtraConsumptions);
    relay<proto::SalesInfoResponseData>(MallNote::Sale);
    relay<proto::EnterpriseInfoResponseData>(MallNote::Company);
    relay<proto::GetFurnitureListResponseData>(MallNote::OwnFurniture);
    relay<proto::GetFurnitureAndBagInfoResponseData>(MallNote::HomeSpace);
}
