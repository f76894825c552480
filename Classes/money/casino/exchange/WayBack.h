#pragma once

#include <map>
#include <string>

#include "core/modules/ModuleId.h"
#include "money/casino/CEscapeGameModuleFacade.h"

// Where the player came from, and goes back to. Only the pond says nothing of it.
struct WayBack {
    int module = ModuleId::EscapeGame;
    int startType = CasinoNote::ShowFishingEntry;

    static WayBack from(const std::map<std::string, int>* caller);
};
