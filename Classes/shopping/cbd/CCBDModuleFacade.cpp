#include "shopping/cbd/CCBDModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "shopping/cbd/CBDMediators.h"
#include "shopping/cbd/CBDProxies.h"

namespace {

class CCBDStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerProxy(std::make_shared<CCBDRequestProxy>());
        getFacade().registerProxy(std::make_shared<CCBDResponseProxy>());
        getFacade().registerMediator(std::make_shared<CCBDExpenseMediator>());
        getFacade().registerMediator(std::make_shared<CCBDDoorMediator>());
        const int startType = notification.getType();
        sendNotification(startType == 0 ? CBDNote::ShowEntrance : CBDNote::OpenTab, {}, startType);
    }
};

using CCBDGetPrivateEnterpriseListCommand =
    feature::RequestCommand<&CCBDRequestProxy::doGetPrivateEnterpriseListReq>;
using CCBDExpenseCommand = feature::RequestCommand<&CCBDRequestProxy::doConsumeReq>;

}  // namespace

const ModuleTable& CCBDModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::CBD,
        .commands =
            {
                command<CCBDStartUpCommand>(ModuleId::CBD),
                command<CCBDGetPrivateEnterpriseListCommand>(CBDNote::GetEnterprises),
                command<CCBDExpenseCommand>(CBDNote::Consume),
            },
        .pipes = {},
    };
    return table;
}
