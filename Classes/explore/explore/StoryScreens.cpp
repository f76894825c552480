#include "explore/explore/StoryScreens.h"

#include "core/data/Clamped.h"
#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "explore/explore/CExploreModuleFacade.h"

using feature::setText;

bool CExploreMetDragonLayer::init() {
    if (!Screen::init() || !load("ExploreDragonUI.json")) return false;
    chapter_ = heroStories::tellNext();
    setText(this, "hero_name_label", chapter_.hero);
    onTap("btn_herostory", [this] { notify(ExploreNote::ShowStory, &chapter_); });
    onTap("btn_herolist", [this] { showHeroList(); });
    return true;
}

void CExploreMetDragonLayer::showHeroList() {
    const auto list = engine::create<CExploreHeroRecordLayer>();
    if (!list) return;
    addChild(list);
    feature::onTap(list->find<engine::Button>("return_home_btn"), [this] { leave(); });
}

bool CExploreHeroRecordLayer::init() {
    const auto root = UILayer::init() ? engine::loadLayout("ExploreHeroListUI.json") : nullptr;
    if (!root) return false;
    addChild(root);
    feature::onTap(find<engine::Button>("btn_back"), [this] { removeFromParent(); });

    const auto heroes = heroStories::known();
    feature::fillText(this, "count_label", heroes.size());
    const auto list = find<engine::ListView>("hero_list");
    if (!list) return true;
    list->setItemModel(find<engine::Widget>("item_panel"));
    feature::fillRows(*list, heroes, [](engine::Widget& row, const HeroProgress& hero) {
        constexpr int PercentPerChapter = 25;
        setText(&row, "hero_name", hero.name);
        if (hero.heard == hero.chapters)
            setText(&row, "schedule_label", feature::languageText("DRAGON_HAS_BEEN_LISTENING_TO_THE_STORY"));
        else
            feature::fillText(&row, "schedule_label", hero.heard, hero.chapters);
        if (const auto slider = row.find<engine::Slider>("schedule_slider"))
            slider->setPercent(clamped((std::int64_t{hero.heard} - 1) * PercentPerChapter));
    });
    return true;
}

bool CExploreHeroStory::init() {
    if (!Screen::init()) return false;
    const auto root = load("ExploreHeroStoryUI.json");
    if (!root) return false;
    setText(this, "hero_name", chapter_.hero);
    setText(this, "storyinfo_label", chapter_.text);
    setText(this, "chapter_label",
            feature::languageText("EXPLORE_MEET_DRGAN_CAPTER_" + std::to_string(chapter_.number)));
    feature::onQuietTap(root, [this] { close(); });
    return true;
}

void CExploreHeroStory::close() {
    if (chapter_.isLast)
        claimReward({"1", Desert});
    else
        showReward(RewardKind::StoryWithoutReward, {});
}
