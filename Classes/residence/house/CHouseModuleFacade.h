#pragma once

#include "core/modules/Module.h"

// The house agency: a part of the city to live in, and a house to buy or to rent there.
struct CHouseModuleFacade : Module<CHouseModuleFacade> {
    static const ModuleTable& table();
};

enum class Deal { Buy, Rent };

// Notifications within the module. An area is a number from 1 to 4, or 0 for none.
namespace HouseNote {
enum {
    ShowEntrance = 2000,  // body: the area, an int
    ShowAreas = 2004,     // body: Deal
    AreaInfo = 2005,      // body: the server's answer
    ShowForSale = 2006,   // body: the area, an int
    ShowForRent = 2007,   // body: the area, an int
    GetAreaInfo = 2017,   // body: the area, an int
    TakeHouse = 2018,     // body: HouseChoice
};
}
