#include "shell/news/CAchievementMainLayer.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/feature/Texts.h"
#include "core/net/Holds.h"
#include "engine/ui/Lists.h"
#include "shell/home/reward/RewardRow.h"
#include "shell/news/CNewsModuleFacade.h"

namespace {

constexpr const char* Tabs[] = {"achievement_enjoy", "achievement_battle", "achievement_fight"};

// How a row shows the state of its reward.
struct RewardLook {
    const char* background;
    const char* button;
    const char* pressedButton;
};
constexpr RewardLook NotReached{"achievement_nodone_background.png", "achievement_nodone_btn.png",
                                "achievement_nodone_btn.png"};
constexpr RewardLook RewardWaits{"achievement_done_background.png", "achievement_getable_btn.png",
                                 "achievement_getable_btn_highlighted.png"};
constexpr RewardLook RewardTaken{"achievement_done_background.png", "achievement_hasgot_btn.png",
                                 "achievement_hasgot_btn.png"};

const RewardLook& lookOf(int state) {
    if (state == Achievement::NotReached) return NotReached;
    return state == Achievement::RewardWaits ? RewardWaits : RewardTaken;
}

}  // namespace

bool CAchievementMainLayer::init() {
    if (!NewsPage::init() || !load("AchievementUI.json")) return false;
    if (auto list = find<engine::ListView>("achievement_list"))
        list->setItemModel(list->find<engine::Widget>("item_panel"));
    const auto reached = std::ranges::count_if(
        achievements_, [](const Achievement& each) { return each.state != Achievement::NotReached; });
    feature::fillText(this, "count_label", reached, achievements_.size());
    bindPages([this] { notify(NewsNote::GetHeadline); }, [this] { leaveForExplore(); });
    for (int tab = 1; tab <= 3; tab++) {
        onQuietTap(Tabs[tab - 1], [this, tab] {
            if (tab == tab_) return;
            // Building the rows takes the phone a moment.
            once("wait", 1, [wait = holdWait()] {});
            selectTab(tab);
        });
    }
    selectTab(tab_);
    return true;
}

void CAchievementMainLayer::selectTab(int selected) {
    tab_ = selected;
    for (int tab = 1; tab <= 3; tab++) {
        const std::string name = Tabs[tab - 1];
        const auto button = find<engine::Button>(name);
        if (!button) continue;
        button->normalImage = name + (tab == selected ? "_btn_highlighted.png" : "_btn.png");
        button->setZOrder(tab == selected ? 2 : 1);
    }
    initAchevementList();
}

void CAchievementMainLayer::initAchevementList() {
    const auto list = find<engine::ListView>("achievement_list");
    if (!list) return;
    list->removeAllItems();
    for (const Achievement& achievement : achievements_) {
        if (achievement.tab != tab_) continue;
        const auto row = list->pushBackDefaultItem();
        if (!row) return;
        if (auto icon = row->find<engine::ImageView>("achievement_icon")) icon->loadFrame(achievement.icon());
        feature::setText(row.get(), "achievement_text", achievement.description);
        feature::setText(row.get(), "gold_label", achievement.gold);
        feature::setText(row.get(), "diamond_label", achievement.diamond);
        showReward(*row, achievement);
    }
}

void CAchievementMainLayer::showReward(engine::Widget& row, const Achievement& achievement) {
    const RewardLook& look = lookOf(achievement.state);
    if (auto background = row.find<engine::ImageView>("item_background"))
        background->loadFrame(look.background);
    const auto button = row.find<engine::Button>("get_rewards_btn");
    if (!button) return;
    button->setImages(look.button, look.pressedButton, look.button);
    button->setTouchable(achievement.state == Achievement::RewardWaits);
    feature::onQuietTap(button, [this, key = achievement.key] { claim(key); });
}

void CAchievementMainLayer::claim(const AchievementId& achievement) {
    claimed_ = achievement;
    notify(NewsNote::ClaimAchievement, &achievement);
    feature::continueGuide();
}

void CAchievementMainLayer::getRewardRes() {
    const auto claimed = std::ranges::find(achievements_, claimed_, &Achievement::key);
    if (claimed != achievements_.end()) {
        claimed->state = Achievement::RewardTaken;
        showDialogInfo(*claimed);
    }
}

void CAchievementMainLayer::showDialogInfo(const Achievement& achievement) {
    const auto dialog = openPopup("AchievementInfoUI.json", [this] { initAchevementList(); });
    dialog.text("ach_dec_label", achievement.description)
        .text("other_label", feature::languageText("ACHIEVEMENT_FINISH_TITLE"));
    if (!dialog) return;
    if (auto icon = dialog->find<engine::ImageView>("ach_icon")) icon->loadFrame(achievement.icon());

    const auto panel = dialog->find<engine::Widget>("reward_panel");
    const auto background = dialog->find<engine::Widget>("dialog_bg");
    if (!panel || !background) return;
    const struct {
        int amount;
        const char* icon;
        const char* text;
    } rewards[] = {
        {achievement.gold, Res::REWARD_GOLD_ICON, "MAIL_REWARD_MONEY_INFO"},
        {achievement.diamond, Res::REWARD_DIAMOND_ICON, "MAIL_REWARD_DIAMOND_INFO"},
    };
    constexpr float Gap = 10;
    float y = panel->size().height;
    for (const auto& reward : rewards) {
        if (reward.amount < 1) continue;
        const auto icon = std::make_shared<engine::ImageView>(reward.icon);
        addRewardRow(*panel, icon, feature::languageText(reward.text, reward.amount), {0, y});
        const float height = icon->size().height;
        y -= height + Gap;
        background->setSize({background->size().width, background->size().height + height});
    }
}
