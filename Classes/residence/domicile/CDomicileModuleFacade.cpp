#include "residence/domicile/CDomicileModuleFacade.h"

#include "core/data/ConfigData.h"
#include "core/feature/RequestCommand.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/StartTypes.h"
#include "residence/domicile/CDomicileRequestProxy.h"
#include "residence/domicile/CDomicileResponseProxy.h"
#include "residence/domicile/DomicileMediators.h"
#include "residence/items/CCompoundMediator.h"
#include "residence/items/CItemMediator.h"

namespace {

bool mayReceiveSpouseWage(const CPlayer& player) {
    const bool isMarried = !player.isMarrayMis.empty() || !player.isMarrayNPC.empty();
    return isMarried && !ConfigData::getInstance().whetherReceivingSpouseWage();
}

class CDomicileStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerProxy(std::make_shared<CDomicileRequestProxy>());
        getFacade().registerProxy(std::make_shared<CDomicileResponseProxy>());
        getFacade().registerMediator(std::make_shared<CDomicileRoomMediator>());
        getFacade().registerMediator(std::make_shared<CDomicileHouseDecorationMediator>());
        getFacade().registerMediator(std::make_shared<CItemMediator>());
        getFacade().registerMediator(std::make_shared<CCompoundMediator>());

        const auto player = DataSource::getInstance().getPlayer();
        if (!player || player->area < 1) return;  // no home yet
        if (notification.getType() == DomicileStart::FromCommunity) {
            sendNotification(DomicileNote::CameFromCommunity);
        } else if (mayReceiveSpouseWage(*player)) {
            ConfigData::getInstance().setSpouseWageState();
            sendNotification(DomicileNote::ShowSpouseWage);
        } else {
            sendNotification(DomicileNote::GetCounts);
        }
    }
};

using CDomicileGetHouseListCommand = feature::RequestCommand<&CDomicileRequestProxy::doGetHouseListReq>;
using CDomicileGetFurnitureAndBagCommand =
    feature::RequestCommand<&CDomicileRequestProxy::doGetFurnitureAndBagInfoReq>;
using CDomicileIntoWarehouseCommand = feature::RequestCommand<&CDomicileRequestProxy::SendToBagRequest>;
using CItemUseItemCommand = feature::RequestCommand<&CDomicileRequestProxy::doUseItemReq>;
using CDomicileSellItemReqCommand = feature::RequestCommand<&CDomicileRequestProxy::doSellItemReq>;
using CCompoundCommand = feature::RequestCommand<&CDomicileRequestProxy::doCompoundReq>;
using CDomicileSaveMoneyCommand = feature::RequestCommand<&CDomicileRequestProxy::doSaveMoneyReq>;

}  // namespace

const ModuleTable& CDomicileModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Domicile,
        .commands =
            {
                command<CDomicileStartUpCommand>(ModuleId::Domicile),
                command<CDomicileIntoWarehouseCommand>(DomicileNote::SendToBag),
                command<CDomicileGetHouseListCommand>(DomicileNote::GetFurniture),
                command<CCompoundCommand>(DomicileNote::Synthesise),
                command<CItemUseItemCommand>(DomicileNote::UseItem),
                command<CDomicileGetFurnitureAndBagCommand>(DomicileNote::GetCounts),
                command<CDomicileSaveMoneyCommand>(DomicileNote::ClaimSpouseWage),
                command<CDomicileSellItemReqCommand>(DomicileNote::SellItem),
            },
        .pipes = {PipeCode::P_SEND_TO_BAG_RES, PipeCode::P_COMPOSITE_RES, PipeCode::P_USE_ITEM_RES,
                  PipeCode::P_SELL_ITEM_RES},
    };
    return table;
}
