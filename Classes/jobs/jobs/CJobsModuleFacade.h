#pragma once

#include "core/modules/Module.h"

// The player's job: the entrance of the enterprise, the day's work, the colleagues and how a job ends.
struct CJobsModuleFacade : Module<CJobsModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace JobsNote {
enum {
    EnterCityWork = 1002,
    ShowCityCompany = 1011,
    ShowPrivateCompany = 1012,

    GetCompany = 1018,
    GetColleagues = 1019,
    GetColleagueCard = 1020,  // body: the colleague's player id
    AskForFriendship = 1021,  // body: the colleague's player id
    Resign = 1032,
    Work = 1035,  // body: the chosen way of working
    GetWorkedDays = 1042,

    WorkDone = 1009,
    CompanyStored = 1015,
    Colleagues = 1016,
    ColleagueCard = 1017,
    JobJudged = 1029,
    WorkedDays = 1043,
};
}
