#pragma once

#include "core/modules/Module.h"
#include "core/modules/StartTypes.h"

// The casino: its entrance and the three games that are played here. Coins are bought and prizes chosen in a
// module of their own, CRechargeModuleFacade.
struct CEscapeGameModuleFacade : Module<CEscapeGameModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. Those that show a screen also serve as start types.
namespace CasinoNote {
enum {
    ShowEntrance = 1000,
    ShowEscapeEntry = 1001,
    PlayEscape = 1002,
    ShowFishingEntry = 1003,
    PlayFishing = 1004,
    ShowBullRace = 1008,  // type: BullRacePage

    StartGame = 1005,     // body: CoinGame
    Award = 1006,         // body: CasinoAward
    ReportResult = 1007,  // body: GameResultInfo

    Reward = 1010,  // and the game's number; body: the server's answer
    BullRaceReward = 1011,
    FishingReward = 1012,
    EscapeReward = 1013,
    BullRaceResult = 1020,  // body: BullRaceResult

    // Lead to the exchange and are its start types. Their own type is the one to come back with.
    BuyCoins = ExchangeStart::Coins,
    ExchangePrizes = ExchangeStart::Prizes,
};
}
