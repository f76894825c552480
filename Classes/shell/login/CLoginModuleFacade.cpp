#include "shell/login/CLoginModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"
#include "core/net/CNetManager.h"
#include "shell/login/CLoginMediator.h"
#include "shell/login/CLoginRequestProxy.h"
#include "shell/login/CLoginResponseProxy.h"

namespace {

class CLoginStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerMediator(std::make_shared<CLoginMediator>());
        getFacade().registerProxy(std::make_shared<CLoginRequestProxy>());
        getFacade().registerProxy(std::make_shared<CLoginResponseProxy>());
        sendNotification(notification.getType() == LoginStart::AfterLogout ? LoginNote::ShowLogin
                                                                           : LoginNote::ShowSplash);
    }
};

using CLoginEntryCommand = feature::RequestCommand<&CLoginRequestProxy::doLoginReq>;
using CLoginRegisterCommand = feature::RequestCommand<&CLoginRequestProxy::doRegisterReq>;
using CLoginAddPlayerCommand = feature::RequestCommand<&CLoginRequestProxy::doAddPlayReq>;
using CLoginSelectPlayerCommand = feature::RequestCommand<&CLoginRequestProxy::doSelectPlayerReq>;

class CLoginFinishedCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        const auto player = DataSource::getInstance().getPlayer();
        PipeManager& pipes = PipeManager::getInstance();
        pipes.removeModule(ModuleId::Login);
        pipes.startUpModule(ModuleId::Main);
        pipes.startUpModule(ModuleId::Chat);
        if (player) CNetManager::getInstance().initSocket(player->udpAddress, player->udpPort, player->id);
    }
};

}  // namespace

const ModuleTable& CLoginModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Login,
        .commands = {command<CLoginStartUpCommand>(ModuleId::Login),
                     command<CLoginEntryCommand>(LoginNote::Login),
                     command<CLoginRegisterCommand>(LoginNote::Register),
                     command<CLoginAddPlayerCommand>(LoginNote::AddPlayer),
                     command<CLoginSelectPlayerCommand>(LoginNote::SelectPlayer),
                     command<CLoginFinishedCommand>(LoginNote::Finished)},
        .pipes = {PipeCode::P_ADD_PLAYER_RES, PipeCode::P_SHOW_LOGIN},
    };
    return table;
}
