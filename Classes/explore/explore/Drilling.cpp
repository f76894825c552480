#include "explore/explore/Drilling.h"

#include <algorithm>

#include "Common.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Widgets.h"
#include "core/ui/ResourceUtil.h"

namespace drilling {

int freeHoles(const CArmorChildEntity& weapon) {
    constexpr int Most = 5;
    return Most - std::clamp(weapon.slotCount, 0, Most);
}

std::vector<CArmorChildEntity> weaponsOf(const std::vector<CItem>& items) {
    const WeaponTables tables = WeaponTables::load();
    std::vector<CArmorChildEntity> weapons;
    for (const CItem& item : items) {
        if (!tables.item.getSubDictionary(item.itemId)) continue;
        proto::ArmorChildEntity weapon;
        weapon.set_equipid(item.id);
        weapon.set_equipitemid(item.itemId);
        weapon.set_hole(item.hole);
        weapons.emplace_back(weapon, tables);
    }
    return weapons;
}

void showWeapon(const engine::Node& root, const std::string& prefix, const CArmorChildEntity& weapon) {
    const QVJson item =
        ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(weapon.equipItemid);
    ResourceUtil::loadImg(root.find<engine::ImageView>(prefix + "icon"), item.getItemStringValue("ico"));
    feature::setText(&root, prefix + "name", weapon.name);
    ResourceUtil::setLabelColor(root.find<engine::Label>(prefix + "name"),
                                std::to_string(weapon.equipItemid));
    feature::setText(&root, prefix + "type", weapon.typeName);
    feature::fillText(&root, "surplus_count", freeHoles(weapon));
}

}  // namespace drilling
