#pragma once

#include <string>

#include "core/modules/Module.h"

// Founding a company, and closing it.
struct CCompanyModuleFacade : Module<CCompanyModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace CompanyNote {
enum {
    ShowEntrance = 1000,
    ShowFounding = 1002,
    GetArea = 1017,  // body: the district, an int
    Found = 1018,    // body: FoundingOrder
    Close = 1015,

    Area = 1019,
    Founded = 1020,
};
}

struct FoundingOrder {
    int area = 0, type = 0;
    std::string name;
    int price = 0;
};
