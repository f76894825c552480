#include "explore/explore/CExplorePopUpRewardLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/ExploreEvents.h"

namespace {

using feature::languageText;
using feature::setText;

// The skill that an item is good for, and the player's.
struct ItemSkill {
    const char* nameKey;
    std::string CPlayer::*value;
};

ItemSkill skillOf(int type, int subType) {
    if (type == 0) return {"EXPLORE_LOGIC_SKILL", &CPlayer::awareness};
    if (type == 1) return {"EXPLORE_HEALTH_SKILL", &CPlayer::health};
    if (type == 3 && subType == 0) return {"EXPLORE_ANALYSE_SKILL", &CPlayer::logic};
    if (type == 3) return {"EXPLORE_AWARNESS_SKILL", &CPlayer::personality};
    return {"EXPLORE_COMMUICATE_SKILL", &CPlayer::communicate};
}

}  // namespace

bool CExplorePopUpRewardLayer::init() {
    if (!Screen::init()) return false;
    if (kind_ == RewardKind::StoryWithoutReward)
        show("ExploerDragonNoRewardUI.json");
    else if (reward_.itemid_size() > 0)
        showItem();
    else if (kind_ != RewardKind::Story)
        reward_.gold() != 0 ? showGold() : showAttributes();
    return true;
}

void CExplorePopUpRewardLayer::onEnter() {
    ExploreScreen::onEnter();
    if (!isShown_) goOn();
}

void CExplorePopUpRewardLayer::show(const std::string& layout) {
    isShown_ = true;
    feature::onQuietTap(load(layout), [this] { goOn(); });
}

void CExplorePopUpRewardLayer::goOn() {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->exploreCount != 0)
        returnToArea(kind_ == RewardKind::TreasureBox ? LostAge : Desert);
    else
        notify(ExploreNote::ShowEntrance);
}

void CExplorePopUpRewardLayer::showTitle() {
    setText(
        this, "title_label",
        languageText(kind_ == RewardKind::TreasureBox ? "OPEN_BOX" : "EXPLORE_REWARD_STATUS_ITEM_PRESENT"));
}

void CExplorePopUpRewardLayer::showItem() {
    const int id = reward_.itemid(0);
    const QVJson item = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(id);
    const auto player = DataSource::getInstance().getPlayer();
    if (kind_ == RewardKind::Story) {
        show("ExploerDragonRewardItemUI.json");
    } else {
        show("ExploerJunQingRewardItemUI.json");
        showTitle();
        const ItemSkill skill = skillOf(item.getItemIntValue("type"), item.getItemIntValue("sub_type"));
        if (player)
            setText(this, "info_label",
                    languageText("EXPLORE_REWARD_PLAYER_STATUS", languageText(skill.nameKey),
                                 StringUtil::getIntValue((*player).*skill.value)));
    }
    ResourceUtil::loadImg(find<engine::ImageView>("item_icon"), item.getItemStringValue("ico"));
    setText(this, "itme_name", item.getItemStringValue("name"));
    ResourceUtil::setLabelColor(find<engine::Label>("itme_name"), std::to_string(id));
    setText(this, "itme_dec", item.getItemStringValue("description"));
    setText(this, "reward_dec",
            languageText(reward_.ismail() ? "EXPPLORE_MAIL_REWARD" : "EXPLORE_BOX_REWARD"));
}

void CExplorePopUpRewardLayer::showGold() {
    show("ExploerRewardGoldStatusUI.json");
    showTitle();
    for (const char* name : {"gold_icon", "gold_label"})
        if (const auto widget = find(name)) widget->visible = true;
    feature::fillText(this, "gold_label", reward_.gold());
    const auto dialog = find<engine::Widget>("dialog_bg");
    if (dialog && kind_ != RewardKind::TreasureBox) dialog->setSize({536, 200});
}

void CExplorePopUpRewardLayer::showAttributes() {
    const std::pair<const char*, int> changes[] = {
        {"EXPLORE_REWARD_AWARNESS", reward_.awareness_attr()},
        {"EXPLORE_REWARD_LOGIC", reward_.logic_attr()},
        {"EXOLORE_REWARD_HEALTH", reward_.health_attr()},
        {"EXPLORE_REWARD_PERSONLITY", reward_.personality_attr()},
        {"EXPLORE_REWARD_GLAMOUR", reward_.glamour_attr()},
        {"EXPLORE_REWARD_COMMNUICATE", reward_.communicate_attr()},
    };
    for (const auto& [nameKey, change] : changes) {
        if (change == 0) continue;
        if (!isShown_) show("ExploerRewardGoldStatusUI.json");
        addAttribute(languageText(nameKey), change);
    }
}

// The dialog grows upwards with each line.
void CExplorePopUpRewardLayer::addAttribute(const std::string& name, int change) {
    constexpr float Gap = 10;
    const auto model = find<engine::Label>("attr_model");
    const auto lines = find<engine::Widget>("attr_bg");
    const auto dialog = find<engine::Widget>("dialog_bg");
    if (!model || !lines || !dialog) return;
    const auto line = std::static_pointer_cast<engine::Label>(model->clone());
    line->setText(engine::formatText(change > 0 ? "%s : + %d" : "%s :  %d", name, change));
    const float height = line->size().height;
    line->setPosition({model->position().x, lineTop_ - height});
    line->visible = true;
    lines->addChild(line);

    lineTop_ -= height + Gap;
    dialog->setPosition(dialog->position() + engine::Point{0, height + Gap});
    dialog->setSize({dialog->size().width, dialog->size().height + height + Gap});
}
