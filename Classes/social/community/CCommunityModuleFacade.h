#pragma once

#include "core/modules/Module.h"

// A walk through the player's neighbourhood.
struct CCommunityModuleFacade : Module<CCommunityModuleFacade> {
    static const ModuleTable& table();
};
