#include "shell/news/CNewsHeadlineNewsLayer.h"

#include <numeric>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "shell/news/CNewsModuleFacade.h"

namespace {

constexpr const char* NoRewardImage = "get_reward_unabel_btn.png";

bool hasTakenRedPacket() {
    const auto player = DataSource::getInstance().getPlayer();
    return !player || player->hasBuff(Effects::TookRedPacket);
}

}  // namespace

bool CNewsHeadlineNewsLayer::init() {
    if (!NewsPage::init() || !load("TodayNewsUI.json")) return false;
    showHeadline();
    const bool hasRedPacket = news_.effectType > 0;
    feature::setShown(find<engine::Widget>("news3_panel"), hasRedPacket);
    feature::setShown(find<engine::Widget>("news2_panel"), !hasRedPacket);
    feature::setText(this, hasRedPacket ? "news3_info" : "news2_info",
                     std::accumulate(news_.info.begin(), news_.info.end(), std::string()));
    if (hasRedPacket) showRedPacket();
    bindPages([this] { notify(NewsNote::ShowTrends); }, [this] { notify(NewsNote::GetAchievements); });
    return true;
}

void CNewsHeadlineNewsLayer::showHeadline() {
    const QVJson row = ConfigManager::getInstance()
                           .getConfig(Res::DATA_NEWS_EVENT_JSON)
                           .getSubDictionary("news")
                           .getSubDictionary(news_.newsId);
    feature::setText(this, "title_label", row.getItemStringValue("title"));
    if (auto icon = find<engine::ImageView>("news_icon")) icon->loadFrame(row.getItemStringValue("icon"));
}

void CNewsHeadlineNewsLayer::showRedPacket() {
    const auto button = find<engine::Button>("btn_getreward");
    if (!button) return;
    if (news_.effectType == news_.enterpriseType && !hasTakenRedPacket())
        feature::onTap(button, [this] { notify(NewsNote::ClaimRedPacket); });
    else
        button->setImages(NoRewardImage, NoRewardImage);
}

void CNewsHeadlineNewsLayer::getRedPacketRes(const RedPacket& packet) {
    if (auto button = find<engine::Button>("btn_getreward")) {
        button->setTouchable(false);
        button->setImages(NoRewardImage, NoRewardImage, NoRewardImage);
    }
    const QVJson item =
        ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(packet.itemId);
    const auto card = openPopup("NewsGetRewardUI.json");
    card.text("card_name_label", item.getItemStringValue("name"))
        .text("card_dec_label", item.getItemStringValue("description"));
    if (packet.flag == 1) card.show("input_dec1", false).show("input_dec2", true);
    if (card)
        ResourceUtil::loadImg(card->find<engine::ImageView>("card_icon"), item.getItemStringValue("ico"));
}
