#include "core/model/CItem.h"

#include <utility>

#include "Common.pb.h"
#include "core/data/LanguageManager.h"
#include "engine/base/Format.h"

CItem::CItem(const proto::Goods& message)
    : id(message.id()),
      itemId(message.itemid()),
      count(message.count()),
      effectAttr(message.effectattr()),
      effectValue(message.effectvalue()),
      intensifyCount(message.intensifycount()),
      hole(message.hole()),
      slot(message.slot()) {
    copyBonuses(message, *this);
}

std::string CItem::getSubDetailDescript(const QVJson& table, const char* bonus, int value) {
    if (value <= 0) return {};
    return engine::formatText(table.getSubDictionary(bonus).getItemStringValue("info"), value);
}

std::string CItem::getCrystalAdditionDescription(const QVJson& table) const {
    const std::pair<const char*, int> bonuses[] = {
        {"wealthAddition", wealthAddition},
        {"expAddition", expAddition},
        {"useAttack", useAttack},
        {"attackIntensify", attackIntensify},
        {"defendAddition", defendAddition},
        {"moraleAddition", moraleAddition},
        {"fightSkillRate", fightSkillRate},
        {"repairAddition", repairAddition},
        {"tolerantAddition", tolerantAddition},
    };
    std::string lines;
    for (const auto& [bonus, value] : bonuses) {
        const std::string line = getSubDetailDescript(table, bonus, value);
        if (!line.empty()) lines += line + "\r\n";
    }
    if (!lines.empty()) return lines;
    return LanguageManager::getInstance().getValue("CRYSTALL_NO_DESCRIPTION_NOW_LEVEL_BODY") + "\r\n";
}
