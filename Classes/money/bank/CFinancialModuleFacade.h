#pragma once

#include "core/modules/Module.h"

// The bank: the player's savings, and the state of a loan.
struct CFinancialModuleFacade : Module<CFinancialModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace BankNote {
enum {
    ShowEntrance = 1000,
    ShowSavings = 1001,
    LoanState = 1002,  // body: the loan's state
    DrawMoney = 1003,  // body: the amount of gold
    SaveMoney = 1004,  // body: the amount of gold
    EnterCredit = 1005,
    Borrow = 1006,  // body: the credit to ask for
    Repay = 1007,
};
}

struct LoanState {
    enum Kind { None, Running, Expired };
    Kind kind = None;
    int expire = 0;  // in days; without a loan, how long one would run
};
