/*
 * Describes the home module to the module system: which notification runs which command, and which
 * pipe code belongs to it. Start-up registers the mediator and both proxies and then shows the
 * arrival. Each later request goes through a RequestCommand bound to one CMainRequestProxy method.
 */
#include "shell/home/CMainModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/modules/PipeManager.h"
#include "shell/home/CMainMediator.h"
#include "shell/home/CMainRequestProxy.h"
#include "shell/home/CMainResponseProxy.h"

namespace {

class CMainStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        getFacade().registerMediator(std::make_shared<CMainMediator>());
        getFacade().registerProxy(std::make_shared<CMainRequestProxy>());
        getFacade().registerProxy(std::make_shared<CMainResponseProxy>());
        PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_SYS_MSG_BAR);
        // Has to come last: the mediator registered above is what opens the arrival screen on this
        // note, and sent earlier it would find no taker.
        sendNotification(MainNote::ShowArrival);
    }
};

using CMainGetRewardCommand = feature::RequestCommand<&CMainRequestProxy::doGetRewardReq>;
using CMianGetTipMsgRequestReqCommond = feature::RequestCommand<&CMainRequestProxy::doGetTipMsgRequestReq>;
using CMainGetGiftBagCommond = feature::RequestCommand<&CMainRequestProxy::doGetGiftBagReq>;
using CMianGetSocialTipMsgRequestCommond =
    feature::RequestCommand<&CMainRequestProxy::doGetSocialTipMsgRequest>;

}  // namespace

const ModuleTable& CMainModuleFacade::table() {
    // Static because a reference to it is returned; it is built on the first call. The named
    // fields must keep the order in which ModuleTable declares them, or this won't compile.
    static const ModuleTable table{
        .id = ModuleId::Main,
        .commands = {command<CMainStartUpCommand>(ModuleId::Main),
                     command<CMianGetSocialTipMsgRequestCommond>(MainNote::GetSocialTips),
                     command<CMainGetRewardCommand>(MainNote::GetReward),
                     command<CMianGetTipMsgRequestReqCommond>(MainNote::GetTodayNews),
                     command<CMainGetGiftBagCommond>(MainNote::GetGiftBag)},
        .pipes = {PipeCode::P_BACK_HOME},
    };
    return table;
}
