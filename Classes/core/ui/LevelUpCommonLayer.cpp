#include "core/ui/LevelUpCommonLayer.h"

#include "core/feature/Texts.h"
#include "core/feature/Widgets.h"
#include "engine/ui/Layout.h"

std::shared_ptr<LevelUpCommonLayer> LevelUpCommonLayer::createAndClear(bool autoClose) {
    return engine::create<LevelUpCommonLayer>(autoClose);
}

bool LevelUpCommonLayer::init() {
    if (!UILayer::init()) return false;
    const auto root = engine::loadLayout("UpUI.json");
    if (!root) return false;
    addChild(root);
    setBody(feature::languageText("UP_LEVEL"));
    feature::onQuietTap(root, [this] { removeFromParent(); });
    return true;
}

void LevelUpCommonLayer::onEnter() {
    UILayer::onEnter();
    if (autoClose_) once("close", 3, [this] { removeFromParent(); });
}

void LevelUpCommonLayer::setBody(const std::string& text) {
    feature::setText(this, "label_up_text", text);
}
