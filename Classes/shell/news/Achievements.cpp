#include "shell/news/Achievements.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"

std::string Achievement::icon() const {
    return "ach" + std::to_string(key.type) + "_" + std::to_string(key.id) + ".png";
}

std::vector<Achievement> listAchievements(const AchievementStates& states) {
    std::vector<Achievement> achievements;
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_ACHIEVEMENT_JSON);
    for (int type = 1; type <= table.getItemCount(); type++) {
        const QVJson group = table.getSubDictionary(type);
        for (int i = 1; i <= group.getItemCount(); i++) {
            const QVJson row = group.getSubDictionary(i);
            if (!row || row.getItemStringValue("name") == "null") continue;  // a place kept free
            const AchievementId key{type, row.getItemIntValue("id", -1)};
            const auto known = states.find(key);
            achievements.push_back(
                {.key = key,
                 .description = row.getItemStringValue("description"),
                 .gold = std::max(row.getItemIntValue("gold"), 0),
                 .diamond = std::max(row.getItemIntValue("diamond"), 0),
                 .tab = row.getItemIntValue("type", -1),
                 .order = row.getItemIntValue("order", -1),
                 .state = known == states.end() ? int{Achievement::NotReached} : known->second});
        }
    }
    std::ranges::stable_sort(achievements, {}, &Achievement::order);
    return achievements;
}
