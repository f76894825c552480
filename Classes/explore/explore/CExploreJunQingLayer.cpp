#include "explore/explore/CExploreJunQingLayer.h"

#include "explore/explore/CExploreModuleFacade.h"

bool CExploreJunQingLayer::init() {
    if (!Screen::init()) return false;
    const auto root = load("ExploerNewsJunQingUI.json");
    if (!root) return false;
    feature::onTap(
        root,
        [this](engine::Widget&) {
            const EventClaim claim{news_.id, Desert};
            notify(ExploreNote::ClaimReward, &claim);
        },
        feature::Sound::None);
    if (const auto background = find<engine::ImageView>("bg_img"))
        background->loadFrame(news_.background.empty() ? "explore_bg_1.png" : news_.background);
    if (!news_.title.empty()) feature::setText(this, "title_label", news_.title);
    feature::setText(this, "info_label", news_.text);
    return true;
}
