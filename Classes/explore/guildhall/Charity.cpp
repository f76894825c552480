#include "explore/guildhall/Charity.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"

namespace charity {

namespace {

const char* weaponKey(int type) {
    if (type == 1) return "WEAPON_TYPE_GOD_WAR_WEAPONS";
    if (type == 2) return "WEAPON_TYPE_UNIQUE_WEANPONS";
    return "WEAPON_TYPE_SET_WEAPONS";
}

}  // namespace

std::optional<Option> option(int number, const CPlayer& player) {
    const QVJson row =
        ConfigManager::getInstance().getConfig(Res::DATA_CHARITY_JSON).getSubDictionary(number);
    if (!row) return {};
    const int factor = isDonationDay(player) ? 2 : 1;
    return Option{row.getItemStringValue("name"), row.getItemIntValue("credit") * factor,
                  row.getItemIntValue("gold")};
}

bool isDonationDay(const CPlayer& player) {
    return player.newDayId == 3;
}

bool hasDonatedToday(const CPlayer& player) {
    return std::ranges::any_of(player.buffs, [](const CBuff& buff) { return buff.buffid == "24"; });
}

std::optional<Award> nextAward(int donated) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_CHARITYSUM_JSON);
    std::optional<Award> next;
    for (int number = 1; number <= table.getItemCount(); ++number) {
        const QVJson row = table.getSubDictionary(number);
        if (!row) continue;
        next = Award{row.getItemIntValue("sum"), weaponKey(row.getItemIntValue("type"))};
        if (donated < next->sum) break;
    }
    return next;
}

}  // namespace charity
