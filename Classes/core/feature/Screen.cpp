#include "core/feature/Screen.h"

#include "core/constants/NetCode.h"
#include "core/feature/ScreenMediator.h"
#include "core/modules/PipeManager.h"
#include "core/net/Holds.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"

namespace feature {

void Screen::onExit() {
    if (auto linked = mediator_.lock()) linked->unlink(this);
    UILayer::onExit();
}

std::shared_ptr<engine::Widget> Screen::load(const std::string& layout) {
    auto root = engine::loadLayout(layout);
    if (root) addChild(root);
    return root;
}

void Screen::onTap(std::string_view widget, TapAction action, Sound sound) {
    feature::onTap(find<engine::Widget>(widget), std::move(action), sound);
}

void Screen::onQuietTap(std::string_view widget, TapAction action) {
    onTap(widget, std::move(action), Sound::None);
}

void Screen::bindHome(int moduleId, std::string_view button) {
    onTap(button, [this, moduleId] {
        removeFromParent();
        goHome(moduleId);
    });
}

std::shared_ptr<engine::Widget> Screen::showPanel(std::string_view panel, bool shown) {
    const auto found = find<engine::Widget>(panel);
    setShown(found, shown);
    return found;
}

void Screen::bindPanel(std::string_view panel, std::function<void()> closed) {
    feature::onQuietTap(showPanel(panel, false), [closed = std::move(closed)](engine::Widget& touched) {
        touched.visible = touched.enabled = false;
        if (closed) closed();
    });
}

Dialog Screen::openPrompt(const std::string& layout) {
    closePopup();
    auto prompt = load(layout);
    popup_ = prompt;
    return prompt;
}

Dialog Screen::openPopup(const std::string& layout, std::function<void()> closed) {
    auto popup = openPrompt(layout);
    feature::onQuietTap(popup, [this, closed = std::move(closed)] {
        closePopup();
        if (closed) closed();
    });
    return popup;
}

void Screen::closePopup() {
    if (auto popup = popup_.lock()) popup->removeFromParent();
    popup_.reset();
}

void Screen::onceAnswered(std::function<void()> show) {
    onceWaitEnds([self = weak_from_this(), this, show = std::move(show)] {
        const auto alive = self.lock();
        if (alive && isRunning()) show();
    });
}

void Screen::onEvent(const std::string& event, std::function<void()> act) {
    engine::NotificationCenter::instance().add(weak_from_this(), event,
                                               [act = std::move(act)](engine::AnyRef) { act(); });
}

void Screen::followPlayer(std::function<void()> show) {
    show();
    onEvent(NetCode::S_CHARACTER_UPDATE_ATTR, std::move(show));
}

void Screen::notify(int id, engine::AnyRef body, int type) {
    if (auto linked = mediator_.lock()) return linked->sendNotification(id, body, type);
    // Its module was started anew, and the server refused that: what is left here only leads home.
    if (hadModule_ && isRunning()) PipeManager::getInstance().sendMessage(PipeCode::P_BACK_HOME);
}

}  // namespace feature
