/*
 * Holds the rules and draws of the fishing game: which attribute keeps a player out, which fish a
 * roll gives, and along which curve a fish swims. drawFish() builds the table from the
 * configuration for each draw and lets fishFor() pick from it. The pick is kept apart from the
 * random number, so it gives the same fish for the same roll.
 */
#include "money/casino/fishing/FishingRules.h"

#include <ctime>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/RandomNumber.h"
#include "core/feature/Remarks.h"
#include "core/model/CPlayer.h"

namespace fishing {

int weakAttribute(const CPlayer& player) {
    constexpr int Attributes = 6, Least = 80;
    int weak = 0;
    for (int attribute = 1; attribute <= Attributes; ++attribute)
        if (player.getAttrValue(attribute) < Least) weak = attribute;
    return weak;
}

std::vector<Fish> fishTable() {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_FISHING_JSON);
    std::vector<Fish> fish;
    // The order of the names matters: it sets each fish's range of rolls and which one is last.
    for (const std::string& key : table.getAllMemberNames()) {
        const QVJson row = table.getSubDictionary(key);
        fish.push_back({row.getItemIntValue("id"), row.getItemStringValue("fishName"),
                        row.getItemIntValue("sellPrice"), row.getItemIntValue("fishRate")});
    }
    return fish;
}

const Fish* fishFor(int roll, const std::vector<Fish>& table) {
    int sum = 0;
    for (const Fish& fish : table) {
        // With rates of 50, 30 and 10, a roll of 50 gives the first fish and 51 the second, while
        // 95 exceeds the sum of 90 and falls to the last.
        sum += fish.rate;
        if (roll <= sum) return &fish;
    }
    return table.empty() ? nullptr : &table.back();
}

std::optional<Fish> drawFish() {
    const std::vector<Fish> table = fishTable();
    const Fish* fish = fishFor(randomBelow(100) + 1, table);
    // The pointer leads into the local table, so the fish is copied before the table goes.
    return fish ? std::optional(*fish) : std::nullopt;
}

std::string drawRubbish() {
    srand48(std::time(nullptr));
    return feature::drawRemark(feature::Remark::Rubbish);
}

Path drawPath(engine::Point start, engine::Point end) {
    Path path;
    // The control points lie beyond both ends, 100 to 599 to the left of the start and to the
    // right of the end, so the curve swings out instead of running straight.
    path.control1.x = start.x - static_cast<float>(100 + randomBelow(500));
    path.control1.y = start.y + static_cast<float>(100 + randomBelow(100));
    path.control2.x = end.x + static_cast<float>(100 + randomBelow(500));
    path.control2.y = end.y - static_cast<float>(100 + randomBelow(100));
    path.seconds = 3 + randomBelow(5);
    return path;
}

}  // namespace fishing
