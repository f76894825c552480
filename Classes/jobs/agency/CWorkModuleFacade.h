#pragma once

#include "core/modules/Module.h"

// The employment agency, where a player finds a job: in one of the city's enterprises or in another player's
// company.
struct CWorkModuleFacade : Module<CWorkModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace WorkNote {
enum {
    ShowAgency = 1000,
    ShowOffers = 1001,  // body: the offers, as std::vector<JobInfo>

    GetCityOffers = 1018,
    GetPrivateOffers = 1019,
    GetEnterprise = 1020,  // body: the enterprise's id
    Join = 1021,           // body: the enterprise's id

    Enterprise = 1022,  // body: the answer that came
};
}
