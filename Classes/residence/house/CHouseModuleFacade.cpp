#include "residence/house/CHouseModuleFacade.h"

#include "Houses.pb.h"
#include "core/feature/RequestCommand.h"
#include "core/feature/ResponseProxy.h"
#include "core/model/CPlayer.h"
#include "residence/house/CHouseRequestProxy.h"
#include "residence/house/HouseMediators.h"

namespace {

class CHouseResponseProxy : public feature::ResponseProxy {
  public:
    CHouseResponseProxy() : ResponseProxy("CHouseResponseProxy") {
        relay<proto::GetAreaInfoResponseData>(HouseNote::AreaInfo);
    }
};

class CHouseStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        getFacade().registerProxy(std::make_shared<CHouseRequestProxy>());
        getFacade().registerProxy(std::make_shared<CHouseResponseProxy>());
        getFacade().registerMediator(std::make_shared<CDomicileHouseDoorMediator>());
        getFacade().registerMediator(std::make_shared<CDomicileInitializeMediator>());
        getFacade().registerMediator(std::make_shared<CDomicileHouseHireAndBuyMediator>());

        const auto player = DataSource::getInstance().getPlayer();
        const int area = player ? player->area : 0;
        sendNotification(HouseNote::ShowEntrance, &area);
    }
};

using GetAreaInfoRequestCommand = feature::RequestCommand<&CHouseRequestProxy::GetAreaInfoRequest>;
using CDomicileSetHousesRequestCommand = feature::RequestCommand<&CHouseRequestProxy::SetHousesRequest>;

}  // namespace

const ModuleTable& CHouseModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::House,
        .commands =
            {
                command<CHouseStartUpCommand>(ModuleId::House),
                command<GetAreaInfoRequestCommand>(HouseNote::GetAreaInfo),
                command<CDomicileSetHousesRequestCommand>(HouseNote::TakeHouse),
            },
        .pipes = {PipeCode::P_SET_HOUSES_RES},
    };
    return table;
}
