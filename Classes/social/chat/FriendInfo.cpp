/*
 * Works out what the chat screens show about another player: a skill by its type, the title for
 * the best skill, and the order of the list.
 */
#include "social/chat/FriendInfo.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"

// Gives 0 for a type outside 1 to 6, so type 7 is harmless to the array.
int skillValue(const FriendInfo& person, int type) {
    const int values[] = {person.awareness(),   person.logic(),   person.health(),
                          person.personality(), person.glamour(), person.communicate()};
    return type >= 1 && type <= 6 ? values[type - 1] : 0;
}

FriendTitles::FriendTitles()
    : skills_(CPlayer::skillRows(ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON))) {}

// On a tie the lower type wins, because only a greater value replaces the best: with 300, 500, 500
// and less after that, type 2 is used.
std::string FriendTitles::of(const FriendInfo& person) const {
    int best = 1;
    for (int type = 2; type <= 6; ++type)
        if (skillValue(person, type) > skillValue(person, best)) best = type;
    return CPlayer::findSkillRow(skills_, best, skillValue(person, best)).getItemStringValue("name");
}

// Offline A, online B and online C become B, C, A.
void sortOnlineFirst(std::vector<FriendInfo>& friends) {
    std::stable_partition(friends.begin(), friends.end(),
                          [](const FriendInfo& person) { return person.isonline() > 0; });
}
