/*
 * Joins two configuration tables into the one record that the market's screens show: load fetches
 * both tables, and read looks up the same id in each.
 */
#include "league/market/MarketItem.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/ui/ResourceUtil.h"

MarketTables MarketTables::load() {
    const auto& config = ConfigManager::getInstance();
    return {config.getConfig(Res::DATA_ITEM_JSON), config.getConfig(Res::DATA_ITEM_SKILL_JSON)};
}

// The colour comes from the skill table and the rest from the item table. A consignment value
// other than 1 makes the item not consignable.
MarketItem MarketItem::read(const MarketTables& tables, int id) {
    const QVJson row = tables.items.getSubDictionary(id);
    return {.id = row.getItemIntValue("id"),
            .name = row.getItemStringValue("name"),
            .description = row.getItemStringValue("description"),
            .icon = row.getItemStringValue("ico"),
            .color = ResourceUtil::skillColor(tables.skills.getSubDictionary(id)),
            .type = row.getItemIntValue("type"),
            .subType = row.getItemIntValue("sub_type"),
            .consignable = row.getItemIntValue("consignment") == 1};
}
