#include "core/ui/SocialUpgradeUI.h"

#include "core/feature/Dialog.h"
#include "engine/ui/Layout.h"

std::shared_ptr<SocialUpgradeUI> SocialUpgradeUI::createUI(bool marriage) {
    return engine::create<SocialUpgradeUI>(marriage);
}

bool SocialUpgradeUI::init() {
    if (!UILayer::init()) return false;
    const auto root = engine::loadLayout("SocialLevelUpDialogUI.json");
    if (!root) return false;
    addChild(root);
    if (marriage_)
        feature::Dialog(root).show("marry_icon", true).show("info1_label", false).show("info2_label", false);
    feature::onQuietTap(root, [this] { removeFromParent(); });
    return true;
}
