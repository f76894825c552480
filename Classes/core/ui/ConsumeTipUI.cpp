#include "core/ui/ConsumeTipUI.h"

#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/feature/Widgets.h"
#include "engine/ui/Layout.h"

std::shared_ptr<ConsumeTipUI> ConsumeTipUI::createUI(const std::string& title, const std::string& info,
                                                     int moduleToRemove, int moduleToStart, int startType) {
    return engine::create<ConsumeTipUI>(title, info, Way{moduleToRemove, moduleToStart, startType});
}

bool ConsumeTipUI::init() {
    if (!UILayer::init()) return false;
    const auto root = engine::loadLayout("Tip3UI.json");
    if (!root) return false;
    addChild(root);
    feature::setText(this, "title_label", title_);
    feature::setText(this, "tip_info", info_);
    feature::setText(this, "label_title", feature::languageText("BUTTON_EXPLORE_CONSUME_TITLE"));
    feature::onQuietTap(root, [this] { removeFromParent(); });
    feature::onQuietTap(find<engine::Widget>("btn_confirm"), [this] { go(); });
    return true;
}

void ConsumeTipUI::go() {
    const Way way = way_;
    const auto screen = parent() ? parent()->shared_from_this() : nullptr;
    removeFromParent();
    // A start with a type asks the server first: the screen stays until the new one takes its place.
    if (way.startType == 0 && screen) screen->removeFromParent();
    feature::leaveFor(screen, way.moduleToRemove, way.moduleToStart, way.startType);
}
