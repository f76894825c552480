#include "shell/scene/CSceneMediator.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/platform/MusicManager.h"
#include "core/ui/CTopMenuLayer.h"
#include "core/ui/GameScene.h"
#include "core/ui/PromptLayer.h"
#include "shell/scene/CSceneModuleFacade.h"
#include "shell/scene/CSysMsgLayer.h"
#include "shell/tutorial/CGuildLayer.h"
#include "shell/tutorial/CIntroduceLayer.h"
#include "shell/tutorial/TutorialProgress.h"

namespace {

std::shared_ptr<engine::Node> shownNode(const CoreMVC::Notification& notification) {
    auto* node = notification.body<engine::Node>();
    return node ? node->shared_from_this() : nullptr;
}

}  // namespace

std::vector<int> CSceneMediator::listNotificationInterests() const {
    return {PipeCode::P_SHOW_VIEW,      PipeCode::P_SHOW_PROMPT, PipeCode::P_SHOW_SYS_MSG_BAR,
            PipeCode::P_SHOW_NAVIGATOR, PipeCode::P_SHOW_TIP,    PipeCode::P_SHOW_INTRO,
            PipeCode::P_SHOW_GUIDE,     PipeCode::P_LOGOUT,      PipeCode::P_REMOVE_VIEWS,
            SceneNote::SystemMessage};
}

void CSceneMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto scene = GameScene::getInstance();
    switch (notification.getName()) {
        case PipeCode::P_SHOW_VIEW:
            showView(notification);
            break;
        case PipeCode::P_SHOW_PROMPT:
            if (const auto* prompt = notification.body<const PromptData>())
                scene->showTip(engine::create<PromptLayer>(*prompt), 0);
            break;
        case PipeCode::P_SHOW_SYS_MSG_BAR:
            scene->initSysMsg(engine::create<CSysMsgLayer>());
            break;
        case PipeCode::P_SHOW_NAVIGATOR:
            showNavigator(notification.getType());
            break;
        case PipeCode::P_SHOW_TIP:
            scene->showTip(shownNode(notification), notification.getType());
            break;
        case PipeCode::P_SHOW_INTRO:
            showIntro(notification);
            break;
        case PipeCode::P_SHOW_GUIDE:
            showGuide();
            break;
        case PipeCode::P_LOGOUT:
            PipeManager::getInstance().sendMessage(PipeCode::P_LOGOUT);
            break;
        case PipeCode::P_REMOVE_VIEWS:
            scene->removeView(3);
            break;
        case SceneNote::SystemMessage:
            if (const auto menu = topMenu_.lock())
                if (const auto* notice = notification.body<const SystemNotice>()) menu->sysInfoSMRes(*notice);
            break;
    }
}

// Every main view comes with a menu bar of its own, but for those that hide it.
void CSceneMediator::showView(const CoreMVC::Notification& notification) {
    const auto scene = GameScene::getInstance();
    scene->showView(shownNode(notification), notification.getType());
    if (notification.getType() != static_cast<int>(feature::ViewSlot::Main)) return;
    const auto menu = engine::create<CTopMenuLayer>();
    topMenu_ = menu;
    scene->initNavigator(menu);
}

void CSceneMediator::showNavigator(int panel) {
    if (const auto menu = topMenu_.lock()) menu->showNavigator(panel);
    MusicManager& music = MusicManager::getInstance();
    if (music.isBackgroundMusicPlayingSatue()) return;
    music.preLoadBackGroundMusicWithFileName(MusicManager::MainMusic);
    music.playBackgroundMusic(MusicManager::MainMusic, true, false);
}

void CSceneMediator::showIntro(const CoreMVC::Notification& notification) {
    if (const auto* promptKey = notification.body<const std::string>())
        GameScene::getInstance()->showIntro(
            engine::create<CIntroduceLayer>(*promptKey, notification.getType()));
}

// The tutorial is for new players, and one step of it at a time.
void CSceneMediator::showGuide() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || player->guideId > lastTutorialGuide || player->isGuilding) return;
    GameScene::getInstance()->showGuild(engine::create<CGuildLayer>(player->guideId));
}
