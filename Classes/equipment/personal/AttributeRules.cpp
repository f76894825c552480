/*
 * Looks up in the level tables what the player's credit and social level mean, and works out how
 * far a bar is filled. The rows are read by ids that count from 1.
 */
#include "equipment/personal/AttributeRules.h"

#include <algorithm>
#include <cstdint>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"

CreditStanding creditStanding(int credit) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_CREDIT_LEVEL_JSON);
    // Takes the last row as the highest level, so the table has to be in rising order.
    const int highest = table.getSubDictionary(table.getItemCount()).getItemIntValue("level");
    const auto [level, bound] = CPlayer::getCreditLevelInfo(credit);
    // If the highest level is 10, level 10 leads to 11, and 11 stays 11.
    return {level, bound, level <= highest ? level + 1 : level};
}

std::vector<OpenedFunction> functionsOfLevel(int creditLevel) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_LEVEL_MODULE_JSON);
    std::vector<OpenedFunction> opened;
    for (int id = 1; id <= table.getItemCount(); ++id) {
        const QVJson row = table.getSubDictionary(id);
        // A row without a level reads as -1 and so doesn't match a real level.
        if (row && row.getItemIntValue("level", -1) == creditLevel)
            opened.push_back({row.getItemStringValue("fun"), row.getItemStringValue("module")});
    }
    return opened;
}

SocialGoal nextSocialLevel(int attributeMax) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_LEVEL_JSON);
    const auto maxOf = [](const QVJson& row) { return row.getItemIntValue("attribute_max", -1); };
    const auto goal = [&](const QVJson& row) {
        return row ? SocialGoal{row.getItemStringValue("type"), std::to_string(maxOf(row))} : SocialGoal{};
    };
    const QVJson first = table.getSubDictionary(1);
    const int count = table.getItemCount();
    for (int id = 1; id <= count; ++id) {
        const QVJson row = table.getSubDictionary(id);
        if (!row) continue;
        // A row with a smaller maximum than the first one ends the search, with the first as the
        // goal.
        if (maxOf(row) < maxOf(first)) return goal(first);
        // Only an exact match counts. The goal is the row after it, or the last row itself.
        if (maxOf(row) == attributeMax) return goal(table.getSubDictionary(std::min(id + 1, count)));
    }
    return {};
}

int barPercent(int value, int max) {
    constexpr int Least = 5;
    if (max <= 0) return Least;
    // 30 of 200 fills 15 percent; 3 of 200 would be 1 and is raised to 5. The product is made in
    // 64 bits.
    return static_cast<int>(std::clamp<std::int64_t>(std::int64_t{value} * 100 / max, Least, 100));
}
