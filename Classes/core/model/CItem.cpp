/*
 * Builds an owned item from the server's message and puts the bonuses of crystals into words. Each
 * bonus above zero becomes a line made from the text that the table holds under the bonus's name.
 */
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
    // A bonus of zero or less gives an empty text, which crystalBonusLines leaves out.
    if (value <= 0) return {};
    return engine::formatText(table.getSubDictionary(bonus).getItemStringValue("info"), value);
}

std::vector<std::string> crystalBonusLines(const Bonuses& crystal, const QVJson& table) {
    // The names are keys of the table, and their order is the order of the lines shown. needHealth
    // and needGlamour are absent because they are demands on the wearer, not bonuses.
    const std::pair<const char*, int> bonuses[] = {
        {"wealthAddition", crystal.wealthAddition},
        {"expAddition", crystal.expAddition},
        {"useAttack", crystal.useAttack},
        {"attackIntensify", crystal.attackIntensify},
        {"defendAddition", crystal.defendAddition},
        {"moraleAddition", crystal.moraleAddition},
        {"fightSkillRate", crystal.fightSkillRate},
        {"repairAddition", crystal.repairAddition},
        {"tolerantAddition", crystal.tolerantAddition},
    };
    std::vector<std::string> lines;
    for (const auto& [bonus, value] : bonuses) {
        const std::string line = CItem::getSubDetailDescript(table, bonus, value);
        if (!line.empty()) lines.push_back(line);
    }
    return lines;
}

std::string CItem::getCrystalAdditionDescription(const QVJson& table) const {
    std::string text;
    for (const std::string& line : crystalBonusLines(*this, table)) text += line + "\r\n";
    // Without a single line, the language table's text for a crystal without bonuses takes their
    // place.
    if (!text.empty()) return text;
    return LanguageManager::getInstance().getValue("CRYSTALL_NO_DESCRIPTION_NOW_LEVEL_BODY") + "\r\n";
}
