#include "shopping/mall/CMallModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "shopping/mall/CMallRequestProxy.h"
#include "shopping/mall/CMallResponseProxy.h"
#include "shopping/mall/MallMediators.h"

namespace {

using CMallStartUpCommand =
    feature::StartUpCommand<MallNote::ShowFirst, CMallMediator, CMallBusinessEquipmentShopMediator,
                            CMallPlayerExperienceStoreMediator, CMallArmorWeaponShopMediator,
                            CMallTopGradeBusinessMediator, CMallCommunicationGiftShopMediator,
                            CMallHomePlaceSalesMediator, CMallHomPlaceBuyHouseMediator, CMallRequestProxy,
                            CMallResponseProxy>;

using feature::RequestCommand;
using CMallGetThirdPartyStoreListCommand =
    RequestCommand<&CMallRequestProxy::doGetThirdPartyStoreListRequest>;
using CMallGetThirdPartyStoreInfoCommand =
    RequestCommand<&CMallRequestProxy::doGetThirdPartyStoreInfoRequest>;
using CMallBuyItemRequesCommand = RequestCommand<&CMallRequestProxy::doBuyItemRequest>;
using CMallSysConsumeCommand = RequestCommand<&CMallRequestProxy::doConsumeAttrReq>;
using CMallGetConsumeCountCommand = RequestCommand<&CMallRequestProxy::doGetConsumeCountReq>;
using CMallSalesInfoRequestCommand = RequestCommand<&CMallRequestProxy::doSalesInfoRequest>;
using CMallSalesBuyRequestCommand = RequestCommand<&CMallRequestProxy::doSalesBuyRequest>;
using CMallGetEnterpriseBusinessInfoCommand = RequestCommand<&CMallRequestProxy::doEnterpriseInfoReq>;
using CMallGetFurnitureCountCommond = RequestCommand<&CMallRequestProxy::doGetFurnitureAndBagInfoReq>;

}  // namespace

const ModuleTable& CMallModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Mall,
        .commands =
            {
                command<CMallStartUpCommand>(ModuleId::Mall),
                command<CMallGetThirdPartyStoreListCommand>(MallNote::GetStores),
                command<CMallGetThirdPartyStoreInfoCommand>(MallNote::GetStore),
                command<CMallBuyItemRequesCommand>(MallNote::Buy),
                command<CMallSysConsumeCommand>(MallNote::Consume),
                command<CMallGetConsumeCountCommand>(MallNote::GetExtraConsumptions),
                command<CMallSalesInfoRequestCommand>(MallNote::GetSale),
                command<CMallSalesBuyRequestCommand>(MallNote::BuyOnSale),
                command<CMallGetEnterpriseBusinessInfoCommand>(MallNote::GetCompany),
                command<CMallGetFurnitureCountCommond>(MallNote::GetHomeSpace),
            },
        .pipes = {PipeCode::P_BUY_ITEM_RES, PipeCode::P_SALES_BUY_RES},
    };
    return table;
}
