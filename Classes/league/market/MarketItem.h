#pragma once

#include <string>

#include "core/data/QVJson.h"
#include "engine/base/Geometry.h"

// What the market looks up for each item; read once for a list.
struct MarketTables {
    QVJson items, skills;
    static MarketTables load();
};

// A kind of item, as far as the market shows it; its id is 0 when the item table doesn't know it.
struct MarketItem {
    int id = 0;
    std::string name, description, icon;
    engine::Color color;  // of the name
    int type = 0, subType = 0;
    bool consignable = false;

    static constexpr int Housing = 1, Battle = 3;  // types
    static MarketItem read(const MarketTables& tables, int id);
};

// An item of the player's that the market takes.
struct ItemForSale {
    std::string id;
    int itemid = 0;
    MarketItem kind;
};
