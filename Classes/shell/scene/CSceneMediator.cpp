#include "shell/scene/CSceneMediator.h"

#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/platform/MusicManager.h"
#include "core/ui/GameScene.h"
#include "shell/scene/CSysMsgLayer.h"

namespace {

std::shared_ptr<engine::Node> shownNode(const CoreMVC::Notification& notification) {
    auto* node = notification.body<engine::Node>();
    return node ? node->shared_from_this() : nullptr;
}

void startMusic() {
    MusicManager& music = MusicManager::getInstance();
    if (music.isBackgroundMusicPlayingSatue()) return;
    music.preLoadBackGroundMusicWithFileName(MusicManager::MainMusic);
    music.playBackgroundMusic(MusicManager::MainMusic, true, false);
}

}  // namespace

std::vector<int> CSceneMediator::listNotificationInterests() const {
    return {PipeCode::P_SHOW_VIEW, PipeCode::P_SHOW_SYS_MSG_BAR, PipeCode::P_SHOW_NAVIGATOR,
            PipeCode::P_SHOW_TIP, PipeCode::P_REMOVE_VIEWS};
}

void CSceneMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto scene = GameScene::getInstance();
    switch (notification.getName()) {
        case PipeCode::P_SHOW_VIEW:
            scene->showView(shownNode(notification), notification.getType());
            break;
        case PipeCode::P_SHOW_TIP:
            scene->showTip(shownNode(notification), notification.getType());
            break;
        case PipeCode::P_SHOW_SYS_MSG_BAR:
            scene->initSysMsg(engine::create<CSysMsgLayer>());
            break;
        case PipeCode::P_SHOW_NAVIGATOR:
            startMusic();
            break;
        case PipeCode::P_REMOVE_VIEWS:
            scene->removeView(3);
            break;
    }
}
