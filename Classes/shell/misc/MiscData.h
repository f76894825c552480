#pragma once

#include <string>
#include <vector>

// What other modules hand to this one and get from it, beside the records of core/model.

// The body of PipeCode::P_GET_ITEM_LIST. The answer is NetCode::G_ITEM_LIST, with a vector of CItem.
struct ItemListQuery {
    int slot = 0;  // bag or warehouse
    int itemType = 0;
    std::vector<int> subtypes;
};

// How the player's energy is split among the three weapons of the battle armour, each named by its id.
struct BattleEnergy {
    std::string electric, magnetic, strength;
    int electricValue = 0, magneticValue = 0, strengthValue = 0;
};

// The body of NetCode::G_RECON_REQ: what the scouts found out about an opponent's attack.
struct FightRecon {
    int allAttack = 0;
    int attack_1 = 0, attack_2 = 0, attack_3 = 0;
};

// The body of PipeCode::P_AUCTION_INCREASES.
struct AuctionBid {
    std::string bidder;
    int price = 0;
};
