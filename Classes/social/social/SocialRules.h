#pragma once

#include <string>
#include <vector>

#include "core/feature/Remarks.h"

class CNpc;
struct CBuff;
struct CItem;

namespace social {

// The NPC who has asked the player for a date and waits for an answer; empty when nobody has.
std::string invitingNpc();
void endInvitation();

bool isMarriageCard(int itemId);
std::vector<CItem> marriageCards(const std::vector<CItem>& items);
// The marriage that the NPC lives in, or null. It is valid until the NPC's buffs change.
const CBuff* marriageOf(const CNpc& npc);
int daysLeft(const CBuff& buff);

// Whether one of an NPC's two cards is there and can be exchanged.
bool isExchangeable(int card);
std::string itemName(int itemId);

// What an NPC says of something pleasant; empty for an unknown text.
std::string pleasedLine(const std::string& textId);
// What an NPC says of something else: the given text or, when there is no such text, any of its kind.
using Line = feature::Remark;
std::string otherLine(const std::string& textId);
std::string otherLine(Line kind, const std::string& textId);

}  // namespace social
