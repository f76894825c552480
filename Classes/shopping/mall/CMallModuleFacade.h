#pragma once

#include "core/modules/Module.h"

// The mall: an entrance and the shops behind it. The start type says which of them opens first.
struct CMallModuleFacade : Module<CMallModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace MallNote {
enum {
    ShowFirst = 1000,  // the type is the start type
    OpenBusinesses = 1011,
    OpenWeapons = 1014,
    OpenFurniture = 1017,
    OpenGifts = 1034,
    OpenActivities = 1003,  // body: the company, as the server described it

    GetStores = 1021,  // its answer opens the merchants' stores
    GetStore = 1022,   // body: the store's id, a text
    Buy = 1023,        // body: the item's id
    BuyOnSale = 1026,  // body: SaleBid
    GetSale = 1027,    // its answer opens the sale
    Consume = 1029,    // body: the business's id, a text
    GetExtraConsumptions = 1030,
    GetCompany = 1031,  // its answer opens the equipment shop
    GetHomeSpace = 1032,

    Company = 1002,
    Stores = 1007,
    Store = 1009,
    Sale = 1010,
    Consumed = 1013,
    ExtraConsumptions = 1020,
    OwnFurniture = 1025,
    HomeSpace = 1033,
};
}
