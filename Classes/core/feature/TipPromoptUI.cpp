#include "core/feature/TipPromoptUI.h"

#include <set>

#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/scene/Director.h"
#include "engine/ui/Layout.h"

namespace {

constexpr const char* LayoutFile = "CommonPromoptUI.json";
constexpr int PromptTag = 100;

// Every text that waits or is on screen.
std::set<std::string>& tipMsgArray() {
    static std::set<std::string> texts;
    return texts;
}

}  // namespace

void TipPromoptUI::showTipWithInfoAndParent(const std::string& text) {
    const auto scene = engine::Director::instance().scene();
    if (!scene) return;
    const bool showing = scene->childByTag(PromptTag) != nullptr;
    if (!showing) tipMsgArray().clear();  // what a scene before this one left behind
    tipMsgArray().insert(text);
    if (!showing) showTip();
}

void TipPromoptUI::showTip() {
    const auto scene = engine::Director::instance().scene();
    if (!scene || tipMsgArray().empty()) return;
    if (auto prompt = engine::create<TipPromoptUI>(*tipMsgArray().begin()))
        scene->addChild(prompt, 10, PromptTag);
}

bool TipPromoptUI::init() {
    if (!UILayer::init()) return false;
    const auto layout = engine::loadLayout(LayoutFile);
    if (!layout) return false;
    layout->setPosition({0, ResolutionAdapter::getInstance().centerY * 0.25f});
    feature::setText(layout.get(), "description", text_);
    addChild(layout);
    return true;
}

void TipPromoptUI::onEnter() {
    UILayer::onEnter();
    engine::playLayoutAnimation(LayoutFile, "Animation0");
    once("remove", 3, [this] { removeOneself(); });
}

void TipPromoptUI::removeOneself() {
    removeFromParent();
    tipMsgArray().erase(text_);
    showTip();
}
