#include "social/social/SocialRules.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Remarks.h"
#include "core/model/CItem.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

namespace social {

std::string invitingNpc() {
    const auto player = DataSource::getInstance().getPlayer();
    const CBuff* invitation = player ? player->getBuff("1", "0") : nullptr;
    return invitation ? invitation->castid : std::string();
}

void endInvitation() {
    if (const auto player = DataSource::getInstance().getPlayer()) player->delBuff("1", "0");
}

bool isMarriageCard(int itemId) {
    return itemId == 10134 || (itemId >= 10152 && itemId <= 10160);
}

std::vector<CItem> marriageCards(const std::vector<CItem>& items) {
    std::vector<CItem> cards;
    std::ranges::copy_if(items, std::back_inserter(cards),
                         [](const CItem& item) { return isMarriageCard(item.itemId); });
    return cards;
}

const CBuff* marriageOf(const CNpc& npc) {
    const auto found = std::ranges::find_if(
        npc.buffs, [](const CBuff& buff) { return isMarriageCard(StringUtil::getIntValue(buff.itemId)); });
    return found == npc.buffs.end() ? nullptr : &*found;
}

int daysLeft(const CBuff& buff) {
    constexpr int SecondsOfDay = 24 * 60 * 60;
    return std::max(0, buff.time) / SecondsOfDay;
}

bool isExchangeable(int card) {
    constexpr int NoCard = 10135;
    return card >= 1 && card != NoCard;
}

std::string itemName(int itemId) {
    return ConfigManager::getInstance()
        .getConfig(Res::DATA_ITEM_JSON)
        .getSubDictionary(itemId)
        .getItemStringValue("name");
}

std::string pleasedLine(const std::string& textId) {
    return ConfigManager::getInstance()
        .getConfig(Res::DATA_SOCIALINTERCOURSEDOC_JSON)
        .getSubDictionary(textId)
        .getItemStringValue("info");
}

std::string otherLine(const std::string& textId) {
    return ConfigManager::getInstance()
        .getConfig(Res::DATA_DODOC_JSON)
        .getSubDictionary(textId)
        .getItemStringValue("info");
}

std::string otherLine(Line kind, const std::string& textId) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_DODOC_JSON);
    if (StringUtil::getIntValue(textId) >= 1)
        if (const QVJson row = table.getSubDictionary(textId)) return row.getItemStringValue("info");
    return feature::drawRemark(kind);
}

}  // namespace social
