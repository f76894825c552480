#pragma once

#include "core/modules/Module.h"

// The player's home: its rooms and furniture, the bag, and what can be made of the items in it.
struct CDomicileModuleFacade : Module<CDomicileModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace DomicileNote {
enum {
    GetFurniture = 1013,     // its answer opens the furniture screen
    GetCounts = 1037,        // its answer opens the room
    SendToBag = 1019,        // body: the id of a piece in the house
    UseItem = 1034,          // body: the id of an item
    SellItem = 1040,         // body: the id of an item, of which one is sold
    Synthesise = 1033,       // body: Synthesis
    ClaimSpouseWage = 1039,  // body: the gold, an int

    Counts = 1008,
    Furniture = 1011,

    ShowWarehouse = 1020,  // type: DomicileStart::FromCommunity when the player came from there
    ShowFurnitureChoice = 1021,
    ShowSynthesis = 1025,
    ShowCardSynthesis = 1027,
    ShowCrystalSynthesis = 1028,  // body: the id of the crystal to begin with, or none
    CameFromCommunity = 1031,
    ShowAllHouses = 1035,
    ShowSpouseWage = 1038,
};
}
