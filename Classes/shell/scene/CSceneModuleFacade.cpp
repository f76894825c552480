/*
 * Describes the scene module to the module system: the command that runs when it starts, and the
 * pipe messages it takes in. Starting it registers a proxy and a mediator and then starts the
 * login module.
 */
#include "shell/scene/CSceneModuleFacade.h"

#include "core/modules/PipeManager.h"
#include "shell/scene/CScenceResponseProxy.h"
#include "shell/scene/CSceneMediator.h"

namespace {

class CSceneStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        getFacade().registerProxy(std::make_shared<CScenceResponseProxy>());
        getFacade().registerMediator(std::make_shared<CSceneMediator>());
        // Login starts last, so that the scene's proxy and mediator are registered before any of
        // its code runs.
        PipeManager::getInstance().startUpModule(ModuleId::Login);
    }
};

}  // namespace

const ModuleTable& CSceneModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Scene,
        .commands = {command<CSceneStartUpCommand>(ModuleId::Scene)},
        .pipes = {PipeCode::P_SHOW_VIEW, PipeCode::P_SHOW_PROMPT, PipeCode::P_SHOW_SYS_MSG_BAR,
                  PipeCode::P_SHOW_NAVIGATOR, PipeCode::P_SHOW_TIP, PipeCode::P_SHOW_INTRO,
                  PipeCode::P_SHOW_GUIDE, PipeCode::P_REMOVE_VIEWS},
    };
    return table;
}
