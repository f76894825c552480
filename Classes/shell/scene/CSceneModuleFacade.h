#pragma once

#include "core/modules/Module.h"

// The first module and the host of all screens: what the others want shown reaches the game scene through it.
struct CSceneModuleFacade : Module<CSceneModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace SceneNote {
enum { SystemMessage = 1001 };
}
