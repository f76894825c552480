#include "shell/home/reward/CRewardInfoClass.h"

#include <algorithm>
#include <ctime>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/RandomNumber.h"
#include "core/feature/Texts.h"

namespace {

constexpr int ShownAmounts[] = {10000, 20000, 30000, 50000, 100000, 10};
constexpr int LeastGold = 1000;  // smaller amounts shown are diamonds

std::vector<int> shownItems(int rewardId) {
    if (rewardId == 2) return {61000, 61001, 61002, 65002, 66008, 67000};
    if (rewardId == 3) return {10137, 10140, 10138, 10136, 10110, 10103};
    return {};
}

// Takes one percent of the draw after the other. When the rates end before the number drawn, nothing is won.
class Draw {
  public:
    explicit Draw(int number) : left_(number) {}
    void add(int prize, int rate) {
        if (left_ >= 0 && left_ < rate) won_ = prize;
        left_ -= std::max(rate, 0);
    }
    bool won(int prize) const { return won_ == prize; }

  private:
    long long left_;
    int won_ = -1;
};

}  // namespace

MainRewardInfo CRewardInfoClass::getRewardInfo(int type, int id) {
    const QVJson row = ConfigManager::getInstance()
                           .getConfig(Res::DATA_REWARD_JSON)
                           .getSubDictionary(type)
                           .getSubDictionary(id);
    const auto number = [](const QVJson& object, const char* key) { return object.getItemIntValue(key, -1); };
    if (!row || number(row, "id") != id) return {};

    MainRewardInfo reward;
    reward.name = row.getItemStringValue("name");
    reward.condition = number(row, "condition");
    reward.gold = number(row, "gold");
    reward.goldRate = number(row, "gold_rate");
    reward.diamond = number(row, "diamond");
    reward.diamondRate = number(row, "diamond_rate");
    reward.credit = number(row, "credit");

    const QVJson prizes = row.getSubDictionary("items");
    if (prizes.getItemCount() == 0) return reward;
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    for (int i = 0; i < prizes.getItemCount(); ++i) {
        const QVJson prize = prizes.getSubArrayItem(i);
        const QVJson item = items.getSubDictionary(number(prize, "itemid"));
        reward.items.push_back({number(prize, "itemid"), number(prize, "count"), number(prize, "rate"),
                                item.getItemStringValue("ico"), item.getItemStringValue("name")});
    }
    return reward;
}

std::vector<DrawnReward> CRewardInfoClass::randRewardInfo(int type, int id) {
    const MainRewardInfo reward = getRewardInfo(type, id);
    srand48(std::time(nullptr));
    Draw draw(randomBelow(100));
    std::vector<DrawnReward> shown;

    if (reward.gold > 0 || reward.diamond > 0) {
        draw.add(reward.gold, reward.goldRate);
        draw.add(reward.diamond, reward.diamondRate);
        for (const int amount : ShownAmounts) {
            const char* currency = amount < LeastGold ? "DIAMOND_TITLE" : "EXPLORE_REWARD_GORD";
            shown.push_back(
                {draw.won(amount), std::to_string(amount) + feature::languageText(currency), amount});
        }
        return shown;
    }

    for (const MainRewardInfo::Item& item : reward.items) draw.add(item.id, item.rate);
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    for (const int item : shownItems(id))
        shown.push_back(
            {draw.won(item), items.getSubDictionary(item).getItemStringValue("name") + "x1", item});
    return shown;
}
