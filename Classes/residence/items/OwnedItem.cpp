#include "residence/items/OwnedItem.h"

#include <algorithm>
#include <array>

#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"

namespace {

ResourceUtil::ItemRow bonusRow(const OwnedItem& item) {
    return {
        {"tolerantAddition", std::to_string(item.tolerantAddition)},
        {"expAddition", std::to_string(item.expAddition)},
        {"wealthAddition", std::to_string(item.wealthAddition)},
        {"repairAddition", std::to_string(item.repairAddition)},
        {"moraleAddition", std::to_string(item.moraleAddition)},
        {"defendAddition", std::to_string(item.defendAddition)},
        {"fightSkillRate", std::to_string(item.fightSkillRate)},
        {"attackIntensify", std::to_string(item.attackIntensify)},
        {"useAttack", std::to_string(item.useAttack)},
    };
}

}  // namespace

std::vector<OwnedItem> OwnedItem::read(const std::vector<CItem>& items) {
    const ConfigManager& config = ConfigManager::getInstance();
    const QVJson table = config.getConfig(Res::DATA_ITEM_JSON);
    const QVJson effects = config.getConfig(Res::DATA_CRYSTAL_EFFECT_INFO_JSON);
    std::vector<OwnedItem> owned;
    for (const CItem& item : items) {
        const QVJson row = table.getSubDictionary(item.itemId);
        if (!row) continue;
        OwnedItem& entry = owned.emplace_back();
        static_cast<CItem&>(entry) = item;
        entry.name = row.getItemStringValue("name");
        entry.description = row.getItemStringValue("description");
        entry.type = row.getItemIntValue("type");
        entry.subType = row.getItemIntValue("sub_type", -1);
        entry.sellGold = row.getItemIntValue("sell_gold");
        entry.canBeSynthesised = row.getItemIntValue("composite") != 0;
        entry.icon = row.getItemStringValue("ico");
        entry.bonuses = item.getCrystalAdditionDescription(effects);
    }
    return owned;
}

SynthesisPreview previewSynthesis(const OwnedItem& first, const OwnedItem& second, const OwnedItem& third) {
    const std::string bonus = ResourceUtil::geItemInfluenceProperty(bonusRow(first));
    std::array<int, 3> values{};
    std::ranges::transform(std::array{&first, &second, &third}, values.begin(), [&](const OwnedItem* item) {
        return StringUtil::getIntValue(bonusRow(*item).at(bonus));
    });
    std::ranges::sort(values, std::greater());

    const auto describe = [&](double best, double middle, double least) {
        const double value = best * values[0] + middle * values[1] + least * values[2];
        return ResourceUtil::geItemDescription(
            {{"type", std::to_string(first.type)},
             {"sub_type", std::to_string(first.subType)},
             {bonus, std::to_string(clamped(static_cast<std::int64_t>(value)))}},
            {});
    };
    return {describe(0.9, 0.5, 0.1), describe(0.9, 0.7, 0.5)};
}
