/*
 * Describes the setting module: a command that sets it up and opens a page, one that hands a
 * feedback form to the request proxy, and the pipe message it listens for.
 */
#include "shell/setting/CSettingModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "shell/setting/CSettingMediator.h"
#include "shell/setting/CSettingRequestProxy.h"

namespace {

class CSettingStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerProxy(std::make_shared<CSettingRequestProxy>());
        getFacade().registerMediator(std::make_shared<CSettingMediator>());
        // The start type is also the page's notification, as both enums share these values. Any
        // other type registers the parts but opens no page.
        const int page = notification.getType();
        if (page == SettingNote::ShowSettings || page == SettingNote::ShowFeedback) sendNotification(page);
    }
};

using CSettingAppealCommand = feature::RequestCommand<&CSettingRequestProxy::doAppealReq>;

}  // namespace

const ModuleTable& CSettingModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Setting,
        .commands = {command<CSettingStartUpCommand>(ModuleId::Setting),
                     command<CSettingAppealCommand>(SettingNote::SendFeedback)},
        .pipes = {PipeCode::P_FEED_BACK_RES},
    };
    return table;
}
