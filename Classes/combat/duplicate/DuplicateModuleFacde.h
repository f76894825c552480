#pragma once

#include "core/modules/Module.h"

// The patrols: the daily escort, fought alone around the capital, and the global rescue, a run of fights with
// friends. The name is the one that the module is known by.
struct DuplicateModuleFacde : Module<DuplicateModuleFacde> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace DuplicateNote {
enum {
    ShowDoor = 1000,
    ShowEscort = 1001,      // body: int, the patrols bought today
    ShowPatrol = 1002,      // body: int, the escort's progress
    ShowRescue = 1003,      // body: int, the rescues bought today
    ShowInvitation = 1004,  // body: std::vector<SquadMember>, the friends
    ShowFriends = 1005,     // body: std::vector<SquadMember>, those who can be invited
    ShowMap = 1006,         // body: the PatrolFight that was won; without one a search begins
    ShowLeader = 1008,
    MeetSmallBoss = 1009,
    MeetBigBoss = 1010,
    InviteFriend = 1011,    // body: int, the place in the list of friends
    EscortProgress = 1017,  // body: int
    PatrolAccepted = 1020,
    PatrolResult = 1021,    // body: PatrolFight
    RescueAccepted = 1024,  // body: the reply that tells the new stage
    RescueResult = 1025,    // body: PatrolFight

    BuyPatrol = 1012,
    GetBoughtPatrols = 1013,
    GetBoughtRescues = 1014,
    BuyRescue = 1015,
    GetEscortProgress = 1016,
    GetFriends = 1018,
    FightPatrol = 1019,
    InviteToFight = 1022,  // body: std::string, the friend's id
    FightRescue = 1023,    // body: RescueRequest
    GetInvited = 1026,
};
}
