#pragma once

#include "residence/shared/House.h"

// The player's home as the module's screens know it. They keep count themselves when the server has accepted
// a change; every visit of the room brings the server's own counts.
struct Home {
    House house;
    int furniture = 0;  // places in use
    int bag = 0;        // places in use

    bool hasFurniturePlace() const { return furniture < house.furniturePlaces; }
    bool hasBagPlace() const { return bag < house.bagPlaces; }
};
