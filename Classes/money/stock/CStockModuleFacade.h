#pragma once

#include "core/modules/Module.h"

// The stock exchange: the player's shares, those for sale, and bets on a share price.
struct CStockModuleFacade : Module<CStockModuleFacade> {
    static const ModuleTable& table();
};

// What the player came to the market for.
enum class StockMode { Buy = 0, Bet = 1 };

// Notifications within the module.
namespace StockNote {
enum {
    ShowEntrance = 1000,
    Holdings = 1001,  // body: the player's shares
    Market = 1002,    // body: the shares on offer; type: the mode
    Trend = 1003,     // body: the server's reply

    GetHoldings = 1007,
    GetTrend = 1008,  // body: the boss's player id
    GetOffers = 1009,
    GetBets = 1010,
    Sell = 1011,  // body: the trade
    Buy = 1012,   // body: the trade
    Bet = 1013,   // body: the bet
};
}
