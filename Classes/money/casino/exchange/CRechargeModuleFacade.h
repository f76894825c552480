#pragma once

#include "core/modules/Module.h"

// Casino coins are bought here, and prize points exchanged for prizes. Whoever starts the module says where
// the player comes from: a map with the "type" (a module) and the "subType" (its start type) to go back to.
struct CRechargeModuleFacade : Module<CRechargeModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace ExchangeNote {
enum {
    ShowCoins = 2001,   // body: WayBack
    ShowPrizes = 2004,  // body: WayBack

    PrizeReceived = 2000,  // body: int, the item's id
    BuyCoins = 2002,       // body: CoinPurchase
    ExchangePrize = 2003,  // body: int, the prize's number from 0
};
}
