#pragma once

#include "core/modules/Module.h"

// The player's friends among the other players. The module runs from the login to the logout; its screens are
// opened with P_SHOW_CHAT_VIEW.
struct CChatModuleFacade : Module<CChatModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace ChatNote {
enum {
    Friends = 1000,
    Applications = 1001,
    ShowInvitation = 1002,
    ShowSkillTeaching = 1003,  // body: the friend
    ShowChat = 1004,           // body: the friend
    LineCame = 1005,
    PlayerCard = 1016,
    WaitingLines = 1017,

    GetFriends = 1007,
    DeleteFriend = 1008,  // body: the friend's player id
    GetApplications = 1009,
    AnswerApplication = 1010,  // body: an ApplicationAnswer
    LearnSkill = 1011,         // body: a Lesson
    SendLine = 1012,           // body: a ChatLine
    Invite = 1013,             // body: e-mail addresses
    GetPlayerCard = 1014,      // body: the player id
    GetWaitingLines = 1015,    // body: the friend's player id
};
}
