#pragma once

#include "core/modules/Module.h"

// The leagues: the player joins one, fights for it in the evening, and trades on the consignment market.
struct CLeagueModuleFacade : Module<CLeagueModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace LeagueNote {
enum {
    ShowDoor = 1003,  // body: LeagueInfo
    ShowChoiceToJoin = 1022,
    ShowChoiceToChange = 1023,
    ShowOwnLeague = 1024,
    GetLeagues = 1044,
    Join = 1008,    // body: std::string, the league's id
    Change = 1009,  // body: std::string, the league's id

    GetFights = 1039,  // one's own or all, by the time of the day
    ShowOwnFight = 1025,
    ShowAllFights = 1026,
    EnterBattle = 1047,
    ExitBattle = 1049,
    ShowBattle = 1012,
    MemberEntered = 1013,
    BoutWon = 1014,
    MemberLeft = 1015,
    FightResult = 1017,  // body: FightResultData

    ShowMarket = 1004,
    GetOffers = 1010,
    GetOwnOffers = 1036,
    ShowOffers = 1005,     // body: std::vector<ConsignmentInfo>
    ShowOwnOffers = 1006,  // body: std::vector<ConsignmentInfo>
    Buy = 1021,            // body: ConsignmentInfo
    Sell = 1020,           // body: ConsignmentInfo; its id is that of the owned item
    Withdraw = 1037,       // body: ConsignmentInfo
    ShowWarehouse = 1011,
    GetItems = 1019,  // body: ItemListQuery
    SetPrice = 1007,  // body: ItemForSale
};
}
