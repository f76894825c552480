#pragma once

#include <string>

#include "core/modules/Module.h"

// Life with the city's inhabitants, the NPCs: their list, dates in the love valley, gifts, cards and
// marriage.
struct CSocialModuleFacade : Module<CSocialModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module. The server's answers travel as the message that came.
namespace SocialNote {
enum {
    ShowNpcs = 1000,    // body: card exchanges left (int), or none
    OpenNpc = 1002,     // body: NPC id; type: NpcView
    OpenValley = 1003,  // body: NPC id
    OpenPlace = 1037,   // body: ValleyChoice

    GetNpcs = 5006,
    GetSocialCountOffer = 5007,
    BuySocialCount = 5008,
    GetGifts = 1032,         // body: id of the NPC who will get one
    GiveGift = 5009,         // body: NpcItem
    ExchangeCard = 5011,     // body: NpcItem
    UseMarriageCard = 1039,  // body: CardUse
    SpendNight = 5002,       // body: NPC id
    GoOut = 5003,            // body: Outing
    RefuseDate = 5012,       // body: NPC id

    SocialCountOffer = 1001,
    Gifts = 1033,  // body: vector of CItem, never empty
    NoGifts = 1036,
    GiftGiven = 1022,
    NightSpent = 1012,
    WentOut = 1008,
    DateRefused = 1014,
};
}

enum class NpcView { Activities = 0, CardExchange = 1, Invitation = 2 };

struct NpcItem {
    std::string npcId;
    int itemId = 0;
};
struct CardUse {
    std::string cardId;  // of the player's own card
    std::string npcId;
};
struct Outing {
    std::string npcId;
    int event = 0;  // a row of the table of activities
};
struct ValleyChoice {
    std::string npcId;
    int place = 0;  // the first of the place's two events
};
