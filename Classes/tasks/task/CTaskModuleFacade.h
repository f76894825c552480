#pragma once

#include "core/modules/Module.h"

// The city's task board. The player draws one of four tasks and four rewards for it; while he has a task, the
// board shows that instead.
struct CTaskModuleFacade : Module<CTaskModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace TaskNote {
enum {
    Board = 1009,
    TaskCompleted = 1010,

    GetBoard = 1002,    // the answer opens the screen
    AcceptTask = 1003,  // body: a TaskChoice
    GiveUpTask = 1004,
    DrawTasks = 1005,  // body: the ids of the tasks to replace
    DrawRewards = 1006,
    CompleteTask = 1007,
};
}
