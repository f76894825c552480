#pragma once

#include <string>

// Whether the player may do something with an NPC. The server decides in the end: these rules only spare the
// player requests that it would refuse.
struct CSocialDeterminationService {
    static bool socialHouseJudge();
    static bool socialCommunicateEnoughJudge();
    static bool socialMoneyEnoughJudge(int event);
    static bool socialCountJudge();
    // Close enough to live together.
    static bool socialCohabitationJudge(const std::string& npcId);
    // True unless the NPC bears this mark of something that was done already.
    static bool socialSameEventJudge(const std::string& npcId, const std::string& buffId,
                                     const std::string& itemId);

    static constexpr int TalkRequired = 24;  // communication points that an outing takes
};
