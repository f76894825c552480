#include "core/ui/GameScene.h"

#include "core/constants/NetCode.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/mvc/LifeCircleLogger.h"
#include "core/ui/NetErrorTipLayer.h"
#include "core/ui/NetWorkWaitLayer.h"
#include "engine/base/Log.h"
#include "engine/services/NotificationCenter.h"

namespace {

// The places in the overlay.
enum { CurrentTip = 1, Introduction = 2, Tutorial = 3, CurrentUrgentTip = 4 };

void replaceChild(engine::Node& container, const std::shared_ptr<engine::Node>& child, int tag, int z = 1) {
    container.removeChildByTag(tag);
    if (child) container.addChild(child, z, tag);
}

// The view may be the one that is shown already; it then stays without leaving the scene.
void showAlone(engine::Node& container, const std::shared_ptr<engine::Node>& view) {
    const auto shown = container.children();
    for (const auto& child : shown)
        if (child != view) container.removeChild(child.get());
    if (view->parent() != &container) container.addChild(view);
}

}  // namespace

std::shared_ptr<GameScene> GameScene::getInstance() {
    static std::weak_ptr<GameScene> current;
    auto scene = current.lock();
    if (!scene) {
        engine::log("create game scene ...");
        scene = engine::create<GameScene>();
        current = scene;
    }
    return scene;
}

bool GameScene::init() {
    for (const int tag : {MainView, Navigator, SecondView, TipView, Overlay, SystemMessages})
        addChild(std::make_shared<Node>(), tag, tag);
    container(MainView).name = "main_view";
    container(Navigator).name = "navigator";
    container(SecondView).name = "second_view";
    container(TipView).name = "tip_view";
    container(Overlay).name = "overlay";
    container(SystemMessages).name = "system_messages";
    observe();
    PipeManager::getInstance().registerModules();
    return true;
}

void GameScene::observe() {
    const auto on = [this](const char* name, std::function<void(engine::AnyRef)> handler) {
        engine::NotificationCenter::instance().add(weak_from_this(), name, std::move(handler));
    };
    on(NetCode::G_NET_WAIT_OPEN, [this](engine::AnyRef) {
        if (!childByTag(WaitLayer)) addChild(engine::create<NetWorkWaitLayer>(), WaitLayer, WaitLayer);
    });
    on(NetCode::G_NET_WAIT_CLOSE, [this](engine::AnyRef) { removeChildByTag(WaitLayer); });
    on(NetCode::G_NET_ERROR_SHOW_DIALOG, [this](engine::AnyRef object) {
        if (childByTag(ErrorDialog)) return;
        using Failed = NetErrorTipLayer::Failed;
        const bool isRequest = object.as<const std::string>() != nullptr;  // its tag
        addChild(engine::create<NetErrorTipLayer>(isRequest ? Failed::Requests : Failed::Download),
                 ErrorDialog, ErrorDialog);
    });
    on(NetCode::G_REMOVE_TOP_MENU, [this](engine::AnyRef) { container(Navigator).removeAllChildren(); });
    on(NetCode::G_SHOW_TIP, [this](engine::AnyRef) { openTips(true); });
    on(NetCode::G_CLOSE_TIP, [this](engine::AnyRef) { openTips(false); });
}

void GameScene::onEnter() {
    Node::onEnter();
    PipeManager::getInstance().startUpModule(ModuleId::Scene);
}

void GameScene::showView(const std::shared_ptr<engine::Node>& view, int slot) {
    LifeCircleLogger trace("showView");
    if (!view) return;
    switch (static_cast<feature::ViewSlot>(slot)) {
        case feature::ViewSlot::Main:
            container(Navigator).visible = true;
            showAlone(container(MainView), view);
            break;
        case feature::ViewSlot::Second:
            container(Navigator).visible = true;
            showAlone(container(SecondView), view);
            break;
        case feature::ViewSlot::Tip:
            showAlone(container(TipView), view);
            break;
        case feature::ViewSlot::MainWithoutNavigator:
            container(Navigator).visible = false;
            container(SecondView).removeAllChildren();
            showAlone(container(MainView), view);
            break;
    }
}

void GameScene::removeView(int slot) {
    std::vector<Container> cleared;
    if (slot == 0) cleared = {MainView};
    if (slot == 1) cleared = {SecondView};
    if (slot == 3) {
        cleared = {MainView, SecondView, SystemMessages, Overlay};
        tips_.clear();
    }
    for (const Container which : cleared) container(which).removeAllChildren();
}

bool GameScene::isEmpty() const {
    return container(MainView).children().empty() && container(SecondView).children().empty();
}

void GameScene::closePopups() {
    container(TipView).removeAllChildren();
}

void GameScene::showTip(const std::shared_ptr<engine::Node>& tip, int key) {
    LifeCircleLogger trace("showTip");
    if (key == UrgentTip) {
        replaceChild(container(Overlay), tip, CurrentUrgentTip, 2);
        return;
    }
    if (tip && tips_.emplace(key, tip).second) showNextTip();
}

void GameScene::openTips(bool open) {
    tipsOpen_ = open;
    if (open) once("next tip", 0.3f, [this] { showNextTip(); });
}

void GameScene::showNextTip() {
    if (!tipsOpen_ || tips_.empty()) return;
    const auto tip = tips_.begin()->second;
    tips_.erase(tips_.begin());
    replaceChild(container(Overlay), tip, CurrentTip);
    if (!tips_.empty()) once("next tip", 3, [this] { showNextTip(); });
}

void GameScene::showIntro(const std::shared_ptr<engine::Node>& introduction) {
    LifeCircleLogger trace("showIntro");
    replaceChild(container(Overlay), introduction, Introduction);
}

void GameScene::showGuild(const std::shared_ptr<engine::Node>& tutorial) {
    LifeCircleLogger trace("showGuild");
    replaceChild(container(Overlay), tutorial, Tutorial);
}

void GameScene::initSysMsg(const std::shared_ptr<engine::Node>& bar) {
    LifeCircleLogger trace("initSysMsg");
    replaceChild(container(SystemMessages), bar, 1);
}

void GameScene::initNavigator(const std::shared_ptr<engine::Node>& menu) {
    LifeCircleLogger trace("initNavigator");
    replaceChild(container(Navigator), menu, 1);
}
