#pragma once

// The state of one reward: whether it can be collected and what is still missing.
struct CRewardInfo {
    int type = 0;  // 1 time online, 2 logins, 3 wins
    int id = 0;    // within the type
    bool ok = false;
    int condition = 0;  // seconds left for the time online, the server's count for the others
};
