/*
 * Builds a prompt in code from the data it was given: a background picture, the title and content
 * if they have text, a close button, and the sender's buttons if there are any. It claims the
 * touches that reach it, and leaves its parent when a touch that held a widget ends.
 */
#include "shell/scene/PromptLayer.h"

#include "core/constants/Constants.h"
#include "core/constants/Res.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/platform/ResolutionAdapter.h"
#include "core/ui/UiCreateFunction.h"

namespace {

constexpr engine::Size DialogSize{573, 410};

// The label hangs from its upper left corner, belowTop units under the dialog's upper edge: 10
// gives y = 400 in a dialog 410 high.
std::shared_ptr<engine::Label> addText(engine::Node& dialog, const std::string& name, const std::string& text,
                                       float fontSize, float belowTop) {
    const auto label = std::make_shared<engine::Label>(text, fontSize);
    label->name = name;
    label->fontName = Constants::FontType;
    label->setAnchor({0, 1});
    label->setPosition({27, DialogSize.height - belowTop});
    dialog.addChild(label);
    return label;
}

void addItem(engine::Node& dialog, const std::shared_ptr<engine::Button>& item, float x, float y) {
    item->setAnchor({0.5f, 0.5f});
    item->setPosition({x, y});
    dialog.addChild(item);
}

}  // namespace

bool PromptLayer::init() {
    if (!UILayer::init()) return false;
    touchPriority = -2000;
    setPromtpDialog();
    return true;
}

void PromptLayer::setPromtpDialog() {
    const auto dialog = std::make_shared<engine::ImageView>("frist_attr_addbg.png");
    dialog->setSize(DialogSize);
    dialog->setPosition(ResolutionAdapter::getInstance().center());
    addChild(dialog);

    if (!data_.title.empty()) addText(*dialog, "title", data_.title, 40, 10)->color = {0, 192, 248};
    if (!data_.content.empty()) addText(*dialog, "content", data_.content, 35, 80)->setFixedWidth(480);

    const auto close =
        UiCreateFunction::createUIMenuItem(Res::COMMON_BUTTON1_N, Res::COMMON_BUTTON1_S, {}, {100, 70},
                                           feature::languageText("BUTTON_NAME_CLOSE"));
    close->name = "btn_close";
    close->setAnchor({1, 0});
    close->setPosition({DialogSize.width - 20, 20});
    dialog->addChild(close);

    if (!data_.first) return;
    // Keeps the button's lower edge 30 above the dialog's: a button 70 high gets its centre at 65.
    const float y = data_.first->size().height * 0.5f + 30;
    // One button stands in the middle, at 286.5; two stand at a quarter and three quarters, 143.25
    // and 429.75.
    addItem(*dialog, data_.first, DialogSize.width * (data_.second ? 0.25f : 0.5f), y);
    if (data_.second) addItem(*dialog, data_.second, DialogSize.width * 0.75f, y);
}

bool PromptLayer::onTouchBegan(const engine::Touch& touch) {
    UILayer::onTouchBegan(touch);
    // Claims the touch whatever the base class answers, so that it does not go on to what lies
    // below.
    return true;
}

void PromptLayer::onTouchEnded(const engine::Touch& touch) {
    // Read while the touch is still open. The base class then handles its end before the dialog is
    // removed.
    const bool onButton = touchedWidget() != nullptr;
    UILayer::onTouchEnded(touch);
    if (onButton) removeFromParent();
}
