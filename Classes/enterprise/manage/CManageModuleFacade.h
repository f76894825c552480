#pragma once

#include "core/modules/Module.h"

// The player's own company: its figures and news, the staff, the daily business and the strategies.
struct CManageModuleFacade : Module<CManageModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace ManageNote {
enum {
    ShowDoor = 1040,
    ShowDecisions = 1009,  // body: the tactic in force, an int
    ShowNewsLayer = 1044,  // body: whether to ask if the company may go public, a bool
    GetCompany = 1025,     // leads to the management screen
    GetBusiness = 1026,    // yesterday's
    GetItems = 1037,       // body: ItemListQuery
    MeetAssistant = 1042,  // body: the assistant's NPC id
    AskForListing = 1045,  // whether the company may go public
    ListCompany = 1047,    // goes public
    GetNews = 1048,
    GetDailyManagement = 1020,
    SetRecruiting = 1021,  // body: whether the company recruits, a bool
    Upgrade = 1022,
    ChangePrice = 1039,    // body: the price, an int
    GetStrategy = 1027,    // body: the tactic, an int
    AdoptStrategy = 1024,  // body: the tactic, an int
    GetPosterOffer = 1029,
    BuyPosters = 1028,
    GetStaff = 1030,          // body: StaffList
    GetStaffCard = 1031,      // body: the member's player id
    AskForFriendship = 1032,  // body: the member's player id
    Dismiss = 1033,           // body: the member's player id
    GetStaffRecords = 1015,

    Company = 1005,
    Business = 1006,
    AssistantMet = 1043,
    ListingAnswer = 1046,
    News = 1049,
    DailyManagement = 1007,
    Strategy = 1010,
    PosterOffer = 1011,
    StaffToShow = 1008,
    StaffToDismiss = 1013,
    StaffCard = 1012,
    StaffRecords = 1014,
};
}

// What the list of the staff is asked for.
enum class StaffList { Show = 1, Dismiss = 2 };
