#pragma once

#include "core/modules/Module.h"

// The guild hall: medals are exchanged for rewards, and gold is given to charity once a day.
struct CGuildhallModuleFacade : Module<CGuildhallModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace GuildhallNote {
enum {
    ShowDoor = 1000,
    ShowDonation = 1001,
    ShowExchange = 1002,    // body: int, the page; type: the kind of medal
    MedalCount = 1003,      // body: int
    DonationResult = 1007,  // body: the reply

    CountMedals = 1004,  // body: int, the medal's item id
    Exchange = 1005,     // body: MedalExchange
    Donate = 1006,       // body: std::string, the option's number
};
}
