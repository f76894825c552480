#include "social/social/CNpcInfoPanel.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Dialog.h"
#include "core/feature/Texts.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Layout.h"
#include "social/social/SocialRules.h"

namespace {

// Sweethearts have a badge of their own for women and men.
std::string badge(int level, const CPlayer& player) {
    constexpr int Sweetheart = 4;
    const std::string number = std::to_string(level);
    if (level != Sweetheart) return "npc_level" + number + ".png";
    return std::string("npc_level") + (player.gender == 0 ? "1" : "2") + "_" + number + ".png";
}

void bindButton(const engine::Node& panel, const char* button, const std::function<void()>& action) {
    const auto found = panel.find<engine::Button>(button);
    feature::setUsable(found, action != nullptr);
    if (action) feature::onTap(found, action);
}

void disable(const engine::Node& panel, const char* button, const char* image) {
    const auto found = panel.find<engine::Button>(button);
    if (!found) return;
    found->setImages(image);
    found->setTouchable(false);
}

void showMarriage(const engine::Node& panel, const CBuff& marriage, bool toPlayer) {
    feature::setText(&panel, "npc_buffer_label",
                     feature::languageText(toPlayer ? "SOCIAL_NPC_JINFU_OWER" : "SOCIAL_NPC_JINFU_OTHER",
                                           social::daysLeft(marriage)));
    if (toPlayer) {
        if (const auto background = panel.find<engine::ImageView>("head_bottom_bg"))
            background->loadFrame("social_ower_jinluan_bg.png");
        return;
    }
    disable(panel, "btn_social", "social_home_enabelBtn.png");
    disable(panel, "btn_exchange", "social_home_buy_enabelBtn.png");
}

}  // namespace

CNpcInfoPanel::CNpcInfoPanel()
    : pattern_(engine::loadLayout("NpcItemUI.json")),
      items_(ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON)),
      levels_(ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_LEVEL_JSON)) {}

void CNpcInfoPanel::showCards(const engine::Node& panel, const CNpc& npc) const {
    const std::pair<const char*, int> cards[] = {{"card1_img", npc.card1}, {"card2_img", npc.card2}};
    for (const auto& [image, card] : cards)
        if (const QVJson row = items_.getSubDictionary(card); row && social::isExchangeable(card))
            ResourceUtil::loadImg(panel.find<engine::ImageView>(image), row.getItemStringValue("ico"));
}

std::shared_ptr<engine::Widget> CNpcInfoPanel::create(const CNpc& npc, const Actions& actions) const {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !pattern_) return nullptr;
    const feature::Dialog panel = pattern_->clone();
    const RelationshipInfo relationship = player->getRelationship(npc, levels_);
    panel.text("npc_name_label", npc.name)
        .fill("love_value_label", relationship.type, relationship.heat, relationship.socialMax)
        .fill("friend_num_label", npc.friendHeats.size())
        .text("npc_info_label", npc.info)
        .text("relation_label", feature::languageText("SOCIAL_NPC_LEVEL_" + std::to_string(npc.level)));
    if (const auto icon = panel->find<engine::ImageView>("npc_icon")) icon->loadFrame(npc.icon);
    if (const auto image = panel->find<engine::ImageView>("relation_img"))
        image->loadFrame(badge(npc.level, *player));
    showCards(*panel, npc);

    bindButton(*panel, "btn_social", actions.socialise);
    bindButton(*panel, "btn_exchange", actions.exchange);
    bindButton(*panel, "btn_usecard", actions.useMarriageCard);
    const CBuff* marriage = social::marriageOf(npc);
    panel.show("btn_usecard", !marriage).show("head_bottom_bg", marriage != nullptr);
    if (marriage) showMarriage(*panel, *marriage, marriage->castid == player->id);
    return panel;
}
