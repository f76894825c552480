#include "league/market/MarketItem.h"

MarketItem MarketItem::read(const QVJson& itemTable, int id) {
    const QVJson row = itemTable.getSubDictionary(id);
    return {.id = row.getItemIntValue("id"),
            .name = row.getItemStringValue("name"),
            .description = row.getItemStringValue("description"),
            .icon = row.getItemStringValue("ico"),
            .type = row.getItemIntValue("type"),
            .subType = row.getItemIntValue("sub_type"),
            .consignable = row.getItemIntValue("consignment") == 1};
}
