#pragma once

#include "core/modules/Module.h"
#include "core/modules/StartTypes.h"

// The player's mailbox and the city's message centre. The type of the start says which of them opens.
struct CMailModuleFacade : Module<CMailModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace MailNote {
enum {
    Mails = 1000,
    PlayerCard = 1001,
    ShowMessageCentre = 1008,
    LineCame = 1012,
    OfferTaken = 1015,

    GetMails = 1002,       // the answer opens the mailbox
    MarkRead = 1003,       // body: a MailFlag
    Delete = 1004,         // body: mail ids
    TakeItems = 1005,      // body: mail ids
    GetPlayerCard = 1006,  // body: the player id
    AddFriend = 1007,      // body: the player id
    SendLine = 1011,       // body: a ChannelLine
    TakeOffer = 1014,      // body: the id of the company that advertises
};
}
