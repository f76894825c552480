#pragma once

#include "core/modules/Module.h"

// The arena: the ladder, where players challenge each other, and the championship of its best.
struct CArenaModuleFacade : Module<CArenaModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace ArenaNote {
enum {
    ShowDoor = 1000,

    ShowLadder = 1001,        // body: RankingBattleInfo
    ShowChampions = 1002,     // body: ChampionshipLists
    ShowPairings = 1004,      // body: ChampionshipVSInfo
    OfferChallenges = 1005,   // body: the reply that tells how many were bought
    ChallengeResult = 1006,   // body: FightResultData
    ShowFightRecords = 1016,  // body: the reply that holds them

    GetBoughtChallenges = 1008,
    BuyChallenge = 1009,
    GetLadder = 1010,
    ClearCooldown = 1011,  // body: int, the diamonds to pay
    ReceiveReward = 1012,
    GetChampions = 1013,
    GetPairings = 1014,
    Challenge = 1015,  // body: std::string, the opponent's id
    GetFightRecords = 1017,
};
}
