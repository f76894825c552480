#include "core/feature/Screen.h"

#include "core/feature/ScreenMediator.h"
#include "core/feature/Texts.h"
#include "core/modules/ResponsePipe.h"
#include "core/ui/TipPromoptUI.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"

namespace feature {

void Screen::onEnter() {
    UILayer::onEnter();
    closeWait();
}

void Screen::onExit() {
    if (auto linked = mediator_.lock()) linked->unlink(this);
    UILayer::onExit();
}

std::shared_ptr<engine::Widget> Screen::load(const std::string& layout) {
    auto root = engine::loadLayout(layout);
    if (root) addChild(root);
    return root;
}

void Screen::onTap(std::string_view widget, std::function<void(engine::Widget&)> action, Sound sound) {
    feature::onTap(find<engine::Widget>(widget), std::move(action), sound);
}

void Screen::onTap(std::string_view widget, std::function<void()> action, Sound sound) {
    onTap(
        widget, [action = std::move(action)](engine::Widget&) { action(); }, sound);
}

void Screen::bindHome(int moduleId, std::string_view button) {
    onTap(button, [this, moduleId] {
        removeFromParent();
        goHome(moduleId);
    });
}

std::shared_ptr<engine::Widget> Screen::openPrompt(const std::string& layout) {
    closePopup();
    auto prompt = load(layout);
    popup_ = prompt;
    return prompt;
}

std::shared_ptr<engine::Widget> Screen::openPopup(const std::string& layout, std::function<void()> closed) {
    auto popup = openPrompt(layout);
    feature::onTap(
        popup,
        [this, closed = std::move(closed)](engine::Widget&) {
            closePopup();
            if (closed) closed();
        },
        Sound::None);
    return popup;
}

void Screen::closePopup() {
    if (auto popup = popup_.lock()) popup->removeFromParent();
    popup_.reset();
}

void Screen::expect(const std::string& event, std::function<void(engine::AnyRef)> handler) {
    auto& center = engine::NotificationCenter::instance();
    center.add(weak_from_this(), event,
               [this, &center, event, handler = std::move(handler)](engine::AnyRef object) {
                   center.remove(this, event);
                   handler(object);
               });
}

void Screen::notify(int id, engine::AnyRef body, int type) {
    if (auto linked = mediator_.lock()) linked->sendNotification(id, body, type);
}

bool succeeded(const CoreMVC::Notification& notification) {
    const auto* result = notification.body<const ServerResponseInfo>();
    if (!result || result->code == 0) return true;
    const std::string text = feature::languageText("ERROR_" + std::to_string(result->code));
    TipPromoptUI::showTipWithInfoAndParent(text);
    closeWait();
    return false;
}

}  // namespace feature
