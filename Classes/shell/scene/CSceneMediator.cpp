#include "shell/scene/CSceneMediator.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "core/platform/MusicManager.h"
#include "core/ui/GameScene.h"
#include "shell/scene/CSceneModuleFacade.h"
#include "shell/scene/CSysMsgLayer.h"
#include "shell/scene/CTopMenuLayer.h"
#include "shell/scene/PromptLayer.h"
#include "shell/tutorial/CGuildLayer.h"
#include "shell/tutorial/CIntroduceLayer.h"
#include "shell/tutorial/TutorialProgress.h"

namespace {

std::shared_ptr<engine::Node> shownNode(const CoreMVC::Notification& notification) {
    auto* node = notification.body<engine::Node>();
    return node ? node->shared_from_this() : nullptr;
}

}  // namespace

CSceneMediator::CSceneMediator() : ScreenMediator(NAME) {
    tells(PipeCode::P_SHOW_VIEW, &CSceneMediator::showView);
    tells(PipeCode::P_SHOW_TIP, &CSceneMediator::showTip);
    tells(PipeCode::P_SHOW_INTRO, &CSceneMediator::showIntro);
    tells(PipeCode::P_SHOW_GUIDE, &CSceneMediator::showGuide);
    tells(PipeCode::P_SHOW_SYS_MSG_BAR, &CSceneMediator::showSystemMessageBar);
    tells(PipeCode::P_REMOVE_VIEWS, &CSceneMediator::removeViews);
    tells(SceneNote::SystemMessage, &CSceneMediator::showNotice);
    // Offered to all modules, though none sends them at present.
    tells(PipeCode::P_SHOW_PROMPT, &CSceneMediator::showPrompt);
    tells(PipeCode::P_SHOW_NAVIGATOR, &CSceneMediator::showNavigator);
    on(PipeCode::P_LOGOUT, [](const auto&) { PipeManager::getInstance().sendMessage(PipeCode::P_LOGOUT); });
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

void CSceneMediator::showTip(const CoreMVC::Notification& notification) {
    GameScene::getInstance()->showTip(shownNode(notification), notification.getType());
}

void CSceneMediator::showPrompt(const PromptData& prompt) {
    GameScene::getInstance()->showTip(engine::create<PromptLayer>(prompt), 0);
}

void CSceneMediator::showIntro(const CoreMVC::Notification& notification) {
    if (const auto* promptKey = notification.body<const std::string>())
        GameScene::getInstance()->showIntro(
            engine::create<CIntroduceLayer>(*promptKey, notification.getType()));
}

// The tutorial is for new players, and one step of it at a time.
void CSceneMediator::showGuide() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || player->guideId > LastTutorialGuide || player->isGuilding) return;
    GameScene::getInstance()->showGuild(engine::create<CGuildLayer>(player->guideId));
}

void CSceneMediator::showSystemMessageBar() {
    GameScene::getInstance()->initSysMsg(engine::create<CSysMsgLayer>());
}

void CSceneMediator::showNavigator(const CoreMVC::Notification& notification) {
    if (const auto menu = topMenu_.lock()) menu->showNavigator(notification.getType());
    MusicManager& music = MusicManager::getInstance();
    if (music.isBackgroundMusicPlayingSatue()) return;
    music.preLoadBackGroundMusicWithFileName(MusicManager::MainMusic);
    music.playBackgroundMusic(MusicManager::MainMusic, true, false);
}

void CSceneMediator::showNotice(const SystemNotice& notice) {
    if (const auto menu = topMenu_.lock()) menu->sysInfoSMRes(notice);
}

void CSceneMediator::removeViews() {
    constexpr int AllSlots = 3;
    GameScene::getInstance()->removeView(AllSlots);
}
