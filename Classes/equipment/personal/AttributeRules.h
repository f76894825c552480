#pragma once

#include <string>
#include <vector>

// Where the player's credit stands among the levels of the table.
struct CreditStanding {
    int level = 0;
    int bound = 0;      // where the level ends
    int nextLevel = 0;  // above the highest level there is one more, which opens nothing
};
CreditStanding creditStanding(int credit);

// A function of the game that a credit level opens.
struct OpenedFunction {
    std::string name, description;
};
std::vector<OpenedFunction> functionsOfLevel(int creditLevel);

// What a higher social level would raise the attributes to.
struct SocialGoal {
    std::string level;
    std::string attributeMax;
};
SocialGoal nextSocialLevel(int attributeMax);

// How full a bar is shown; some of it always is.
int barPercent(int value, int max);
