#include "shell/load/CLoadModuleFacade.h"

#include "core/constants/Res.h"
#include "core/data/LanguageManager.h"
#include "core/modules/PipeManager.h"
#include "engine/services/SpriteFrames.h"
#include "shell/load/CLoadMediator.h"

namespace {

class CLoadStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerMediator(std::make_shared<CLoadMediator>());
        sendNotification(LoadNote::ShowProgress, notification.getBody());
    }
};

class CLoadFinishCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        LanguageManager::getInstance().loadFile(Res::DATA_LANGUAGE_ZH_JSON);
        for (const char* sheet :
             {Res::UI_SHEET_COMMON_PLIST, Res::ICON_SHEET_COMMON_PLIST, Res::UI_SHEET_RECON_PLIST})
            engine::SpriteFrames::instance().add(sheet);  // for the whole game

        PipeManager& pipes = PipeManager::getInstance();
        pipes.removeModule(ModuleId::Load);
        pipes.startUpModule(ModuleId::Misc);
        pipes.sendMessage(PipeCode::P_SHOW_LOGIN);
    }
};

}  // namespace

const ModuleTable& CLoadModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Load,
        .commands = {command<CLoadStartUpCommand>(ModuleId::Load),
                     command<CLoadFinishCommand>(LoadNote::Finished)},
        .pipes = {},
    };
    return table;
}
