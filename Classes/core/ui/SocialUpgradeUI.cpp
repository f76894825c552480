#include "core/ui/SocialUpgradeUI.h"

#include "core/feature/Widgets.h"
#include "engine/ui/Layout.h"

std::shared_ptr<SocialUpgradeUI> SocialUpgradeUI::createUI(bool marriage) {
    return engine::create<SocialUpgradeUI>(marriage);
}

bool SocialUpgradeUI::init() {
    if (!UILayer::init()) return false;
    const auto root = engine::loadLayout("SocialLevelUpDialogUI.json");
    if (!root) return false;
    addChild(root);
    if (marriage_) {
        feature::setShown(find<engine::Widget>("marry_icon"), true);
        feature::setShown(find<engine::Widget>("info1_label"), false);
        feature::setShown(find<engine::Widget>("info2_label"), false);
    }
    feature::onTap(
        root, [this](engine::Widget&) { removeFromParent(); }, feature::Sound::None);
    return true;
}
