#pragma once

#include "core/modules/Module.h"

// Brings the game's files up to date, loads what every screen needs and leads on to the login.
struct CLoadModuleFacade : Module<CLoadModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace LoadNote {
enum { ShowProgress = 1000, Finished = 1001 };
}
