#include "explore/explore/CExploreJunQingLayer.h"

bool CExploreJunQingLayer::init() {
    if (!Screen::init()) return false;
    const auto root = load("ExploerNewsJunQingUI.json");
    if (!root) return false;
    feature::onQuietTap(root, [this] { claimReward({news_.id, Desert}); });
    if (const auto background = find<engine::ImageView>("bg_img"))
        background->loadFrame(news_.background.empty() ? "explore_bg_1.png" : news_.background);
    if (!news_.title.empty()) feature::setText(this, "title_label", news_.title);
    feature::setText(this, "info_label", news_.text);
    return true;
}
