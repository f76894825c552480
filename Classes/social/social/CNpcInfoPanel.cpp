#include "social/social/CNpcInfoPanel.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Layout.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

namespace {

void showCards(const engine::Node& panel, const CNpc& npc) {
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    const std::pair<const char*, int> cards[] = {{"card1_img", npc.card1}, {"card2_img", npc.card2}};
    for (const auto& [image, card] : cards)
        if (const QVJson row = items.getSubDictionary(card); row && social::isExchangeable(card))
            ResourceUtil::loadImg(panel.find<engine::ImageView>(image), row.getItemStringValue("ico"));
}

// Sweethearts have a badge of their own for women and men.
std::string badge(int level, const CPlayer& player) {
    constexpr int Sweetheart = 4;
    const std::string number = std::to_string(level);
    if (level != Sweetheart) return "npc_level" + number + ".png";
    return std::string("npc_level") + (player.gender == 0 ? "1" : "2") + "_" + number + ".png";
}

void bindButton(const engine::Node& panel, const char* button, const std::function<void()>& action) {
    const auto found = panel.find<engine::Button>(button);
    feature::onTap(found, [action](engine::Widget&) { action(); });
    feature::setUsable(found, action != nullptr);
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

std::shared_ptr<engine::Widget> CNpcInfoPanel::create(const CNpc& npc, const Actions& actions) {
    const auto player = DataSource::getInstance().getPlayer();
    const auto panel = player ? engine::loadLayout("NpcItemUI.json") : nullptr;
    if (!panel) return nullptr;
    if (const auto icon = panel->find<engine::ImageView>("npc_icon")) icon->loadFrame(npc.icon);
    feature::setText(panel.get(), "npc_name_label", npc.name);
    social::showRelationship(*panel, "love_value_label", npc);
    feature::fillText(panel.get(), "friend_num_label", npc.friendHeats.size());
    feature::setText(panel.get(), "npc_info_label", npc.info);
    feature::setText(panel.get(), "relation_label",
                     feature::languageText("SOCIAL_NPC_LEVEL_" + std::to_string(npc.level)));
    if (const auto image = panel->find<engine::ImageView>("relation_img"))
        image->loadFrame(badge(npc.level, *player));
    showCards(*panel, npc);

    bindButton(*panel, "btn_social", actions.socialise);
    bindButton(*panel, "btn_exchange", actions.exchange);
    bindButton(*panel, "btn_usecard", actions.useMarriageCard);
    const CBuff* marriage = social::marriageOf(npc);
    feature::setShown(panel->find<engine::Widget>("btn_usecard"), !marriage);
    feature::setShown(panel->find<engine::Widget>("head_bottom_bg"), marriage != nullptr);
    if (marriage) showMarriage(*panel, *marriage, marriage->castid == player->id);
    return panel;
}
