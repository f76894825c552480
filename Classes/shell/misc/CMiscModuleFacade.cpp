#include "shell/misc/CMiscModuleFacade.h"

#include "combat/battle/CBattleMediator.h"
#include "core/feature/RequestCommand.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"
#include "core/net/CNetManager.h"
#include "core/platform/MusicManager.h"
#include "core/ui/GameScene.h"
#include "engine/sdk/CVXGameSdk.h"
#include "shell/misc/CMiscRequestProxy.h"
#include "shell/misc/CMiscResponseProxy.h"
#include "shell/misc/CMiscTaskMediator.h"

namespace {

class CMiscStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        getFacade().registerProxy(std::make_shared<CMiscResponseProxy>());
        getFacade().registerProxy(std::make_shared<CMiscRequestProxy>());
        getFacade().registerMediator(std::make_shared<CBattleMediator>());
        getFacade().registerMediator(std::make_shared<CMiscTaskMediator>());
    }
};

using CMiscReqItemListCommand = feature::RequestCommand<&CMiscRequestProxy::doItemListReq>;
using CMiscReqWeaponCommand = feature::RequestCommand<&CMiscRequestProxy::doWeaponReq>;
using CMiscSetBattleReqCommand = feature::RequestCommand<&CMiscRequestProxy::doSetBattleReq>;
using CMiscTigerTaskUpdateCompleteCommand = feature::RequestCommand<&CMiscRequestProxy::doTaskComplete>;
using CMiscGetEnemyInfoCommand = feature::RequestCommand<&CMiscRequestProxy::doGetEnemyInfo>;
using CMiscGuildCompleteCommand = feature::RequestCommand<&CMiscRequestProxy::doGuildCompleteReq>;
using CMiscFightReconCommond = feature::RequestCommand<&CMiscRequestProxy::doFightReconReq>;
using CMiscConsumeMoneyReqCommond = feature::RequestCommand<&CMiscRequestProxy::doConsumerMoneyReq>;

// Back to the login screen, from wherever the player is.
class CMiscLogoutCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        if (const auto requests = getFacade().proxy<CMiscRequestProxy>()) requests->doLogoutCMReq();
        CNetManager::getInstance().closeSocket();  // no pushes for this player reach the next one
        vxgamesdk::CVXGameSdk::logout();
        GameScene::getInstance()->closePopups();  // before the music ends: a fight's replay changes it
        MusicManager::getInstance().stopBackgroundMusic(false);

        PipeManager& pipe = PipeManager::getInstance();
        pipe.sendMessage(PipeCode::P_REMOVE_VIEWS);
        pipe.removeModule(ModuleId::Chat);
        pipe.removeCurrentModule();
        pipe.startUpModule(ModuleId::Login, LoginStart::AfterLogout);
    }
};

}  // namespace

const ModuleTable& CMiscModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Misc,
        .commands =
            {
                command<CMiscStartUpCommand>(ModuleId::Misc),
                command<CMiscReqItemListCommand>(PipeCode::P_GET_ITEM_LIST),
                command<CMiscReqWeaponCommand>(PipeCode::P_GET_WEAPON_INFO),
                command<CMiscSetBattleReqCommand>(BattleNote::SaveEnergy),
                command<CMiscTigerTaskUpdateCompleteCommand>(MiscNote::TaskComplete),
                command<CMiscGetEnemyInfoCommand>(PipeCode::P_GET_ENEMY_INFO),
                command<CMiscLogoutCommand>(PipeCode::P_LOGOUT),
                command<CMiscGuildCompleteCommand>(PipeCode::P_GUIDE_COMPLETE),
                command<CMiscFightReconCommond>(PipeCode::P_FIGHT_RECON),
                command<CMiscConsumeMoneyReqCommond>(PipeCode::P_CONSUME_MONEY),
            },
        .pipes = {PipeCode::P_GET_ITEM_LIST, PipeCode::P_GET_WEAPON_INFO, PipeCode::P_SHOW_SET_BATTLE,
                  PipeCode::P_EQUIP_MOVE_RES, PipeCode::P_PLAY_BATTLE, PipeCode::P_CONSUME_MONEY_RES,
                  PipeCode::P_TASK_EVENT, PipeCode::P_TIGER_TASK_UPDATE_COMPLETE_RES,
                  PipeCode::P_GET_ENEMY_INFO, PipeCode::P_LOGOUT, PipeCode::P_GUIDE_COMPLETE,
                  PipeCode::P_FIGHT_RECON, PipeCode::P_CONSUME_MONEY},
    };
    return table;
}
