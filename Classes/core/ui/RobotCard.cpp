#include "core/ui/RobotCard.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Widgets.h"
#include "core/ui/ResourceUtil.h"

using feature::fillText;
using feature::setText;

void showWeapons(const engine::Node& card, const std::string& names, const std::string& pictures,
                 std::initializer_list<int> weapons) {
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    int place = 0;
    for (const int weapon : weapons) {
        const std::string number = std::to_string(++place);
        const QVJson row = items.getSubDictionary(weapon);
        const auto name = card.find<engine::Label>(names + number);
        if (name) name->setText(row.getItemStringValue("name"));
        ResourceUtil::setLabelColor(name, std::to_string(weapon));
        ResourceUtil::loadImg(card.find<engine::ImageView>(pictures + number), row.getItemStringValue("ico"));
    }
}

void fillRobotCard(const engine::Node& card, const RankInfo& player) {
    setText(&card, "labName", player.name);
    if (const auto icon = card.find<engine::ImageView>("staff_icon")) icon->loadFrame(player.avatar);
    fillText(&card, "lab_area", ResourceUtil::getCityAreaName(player.area));
    setText(&card, "lab_firendNum", player.rank);
    fillText(&card, "lab_weapon_level", player.armorLevel);
    setText(&card, "level_t", player.attackPower);
    setText(&card, "level_w", player.moralePower);
    setText(&card, "level_f", player.defendPower);
    showWeapons(card, "title_weapon_", "weapon_icon_", {player.magnetic, player.strength, player.electric});
}
