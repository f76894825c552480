#include "shopping/mall/WeaponOffers.h"

#include <cstdlib>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"

namespace {

QVJson table(const char* path) {
    return ConfigManager::getInstance().getConfig(path);
}

class Armoury {
  public:
    WeaponOffer offer(int id) const {
        const QVJson weapon = weapons.getSubDictionary(id);
        Goods goods = readGoods(items_.getSubDictionary(id), Currency::Gold);
        goods.id = id;
        goods.name = weapon.getItemStringValue("name");
        goods.price = weapon.getItemIntValue("price");
        return {goods, weapon, spells_.getSubDictionary(weapon.getItemIntValue("spell1"))};
    }
    const QVJson weapons = table(Res::DATA_ITEM_SKILL_JSON);

  private:
    const QVJson items_ = table(Res::DATA_ITEM_JSON);
    const QVJson spells_ = table(Res::DATA_FIGHT_SKILL_JSON);
};

// As many different rows as asked for, or all.
std::vector<QVJson> draw(const char* path, std::size_t count) {
    const QVJson rows = table(path);
    std::vector<std::string> names = rows.getAllMemberNames();
    std::vector<QVJson> drawn;
    while (drawn.size() < count && !names.empty()) {
        const auto name = names.begin() + lrand48() % static_cast<long>(names.size());
        drawn.push_back(rows.getSubDictionary(*name));
        names.erase(name);
    }
    return drawn;
}

}  // namespace

WeaponOffers WeaponOffers::load() {
    constexpr int StandingType = 0, SpecialType = 5;
    constexpr std::size_t HotOffers = 2;
    const Armoury armoury;
    WeaponOffers offers;
    for (const std::string& name : armoury.weapons.getAllMemberNames()) {
        const QVJson weapon = armoury.weapons.getSubDictionary(name);
        const int type = weapon.getItemIntValue("type", -1), id = weapon.getItemIntValue("id");
        if (type == StandingType) offers.standing.push_back(armoury.offer(id));
        if (type == SpecialType) offers.special = armoury.offer(id);
    }
    for (const QVJson& row : draw("data/hot_fight.json", HotOffers))
        offers.hot.push_back(armoury.offer(row.getItemIntValue("id")));
    for (const QVJson& row : draw("data/hot_card.json", 1))
        offers.card = Goods{.id = row.getItemIntValue("id"),
                            .name = row.getItemStringValue("name"),
                            .description = row.getItemStringValue("desc"),
                            .icon = row.getItemStringValue("icon"),
                            .price = row.getItemIntValue("price")};
    return offers;
}
