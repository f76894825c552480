#include "explore/explore/CExploreModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "explore/explore/CExploreMediator.h"
#include "explore/explore/ExploreProxies.h"

namespace {

class CExploreStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerProxy(std::make_shared<CExploreRequestProxy>());
        getFacade().registerProxy(std::make_shared<CExploreResponseProxy>());
        getFacade().registerMediator(std::make_shared<CExploreMediator>());
        if (notification.getType() == ExploreStart::Entrance) sendNotification(ExploreNote::ShowEntrance);
    }
};

using feature::RequestCommand;
using CExploreCityRequestCommand = RequestCommand<&CExploreRequestProxy::doExploreCityReq>;
using CExploreGetItemListReqCommand = RequestCommand<&CExploreRequestProxy::doGetItemListReq>;
using CExploreEquipSpellAndCrystalCommand = RequestCommand<&CExploreRequestProxy::doEquipSpellAndCrystalReq>;
using CExploreItemPunchCommand = RequestCommand<&CExploreRequestProxy::doItemPunchReq>;
using CExploreTaskReqCommand = RequestCommand<&CExploreRequestProxy::doExploreTaskReq>;
using CExploreAddCountCommand = RequestCommand<&CExploreRequestProxy::doAddExploreCountReq>;
using CExploreJunQingReworldRequestCommand = RequestCommand<&CExploreRequestProxy::doExploreReword>;

}  // namespace

const ModuleTable& CExploreModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Explore,
        .commands = {command<CExploreStartUpCommand>(ModuleId::Explore),
                     command<CExploreCityRequestCommand>(ExploreNote::Explore),
                     command<CExploreGetItemListReqCommand>(ExploreNote::GetWeapons),
                     command<CExploreEquipSpellAndCrystalCommand>(ExploreNote::GetCrystals),
                     command<CExploreItemPunchCommand>(ExploreNote::Drill),
                     command<CExploreTaskReqCommand>(ExploreNote::Fight),
                     command<CExploreAddCountCommand>(ExploreNote::AddCount),
                     command<CExploreJunQingReworldRequestCommand>(ExploreNote::ClaimReward)},
        .pipes = {PipeCode::P_ITEM_PUNCH_RES, PipeCode::P_ADD_EXPLORE_COUNT_RES},
    };
    return table;
}
