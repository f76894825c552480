#pragma once

#include "core/modules/Module.h"

// The business district, where players' companies raise the attributes of those who spend money there. It
// begins with the entrance, or, with a start type from 1 to 6, on the tab of that attribute.
struct CCBDModuleFacade : Module<CCBDModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace CBDNote {
enum {
    ShowEntrance = 1000,
    Enterprises = 1001,
    Consumed = 1002,
    GetEnterprises = 1004,  // the answer opens the list
    Consume = 1005,         // body: ConsumeOrder; type: the tab that it is on
    OpenTab = 1008,         // the type is the start type
};
}
