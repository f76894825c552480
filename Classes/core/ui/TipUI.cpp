#include "core/ui/TipUI.h"

#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "engine/ui/Layout.h"

std::shared_ptr<TipUI> TipUI::createWithJson(const std::string& layout) {
    return engine::create<TipUI>(layout);
}

bool TipUI::init() {
    if (!UILayer::init()) return false;
    const auto root = engine::loadLayout(layout_);
    if (!root) return false;
    addChild(root);
    // Without a close button a touch anywhere closes.
    std::shared_ptr<engine::Widget> close = findOptional<engine::Button>("btn_close");
    feature::onTap(
        close ? close : root, [this] { removeFromParent(); }, feature::Sound::Prompt);
    onConfirm({});
    return true;
}

void TipUI::setTitle(const std::string& text) {
    feature::setText(this, "label_title", text);
}
void TipUI::setMainTitle(const std::string& text) {
    feature::setText(this, "label_main_title", text);
}
void TipUI::setBody(const std::string& text) {
    feature::setText(this, "label_body", text);
}
void TipUI::setButton1Text(const std::string& text) {
    feature::setText(this, "btn_1_name", text);
}

void TipUI::onConfirm(std::function<void()> action) {
    feature::onTap(getButton1(), [this, action = std::move(action)] {
        removeFromParent();
        if (action) action();
    });
}
