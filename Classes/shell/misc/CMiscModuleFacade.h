#pragma once

#include "core/modules/Module.h"

// What belongs to the session rather than to one screen: the requests that many screens share, the replies
// that concern them all, the player's task, and the logout. It starts when the resources are loaded and
// stays.
struct CMiscModuleFacade : Module<CMiscModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace MiscNote {
enum { TaskComplete = 1001 };
}
