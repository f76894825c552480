#pragma once

#include <optional>
#include <vector>

#include "core/data/QVJson.h"
#include "shopping/shared/Goods.h"

// A weapon for sale, with its rows of the tables.
struct WeaponOffer {
    Goods goods;
    QVJson weapon;
    QVJson spell;
};

// What the weapon shop sells. The hot offers and the card are drawn anew for each visit.
struct WeaponOffers {
    static WeaponOffers load();

    std::vector<WeaponOffer> standing;
    std::vector<WeaponOffer> hot;
    std::optional<WeaponOffer> special;
    std::optional<Goods> card;
};
