#pragma once

#include "core/modules/Module.h"

// The club for owners of a company: a party, a luxury shop and plans for the company.
struct CClubModuleFacade : Module<CClubModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace ClubNote {
enum {
    ShowEntrance = 1000,
    OpenParty = 1001,
    OpenLuxuryShop = 1003,
    OpenPlans = 1005,

    BuyItem = 1004,      // body: the item's id
    PartyJoined = 1006,  // body: the server's answer
    JoinParty = 1007,
    JoinPlan = 1009,  // body: the plan's type
};
}
