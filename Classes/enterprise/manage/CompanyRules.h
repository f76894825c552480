#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

class CCharacter;

// What the player's company can do on one of its levels; all 0 for a level that there isn't.
struct CompanyLevel {
    static CompanyLevel read(int level);

    int landRent = 0, runCost = 0;  // a day
    int visitMax = 0, staffMax = 0;
    int decoration = 0;  // the price of the upgrade to this level
    int base = 0;
    int priceMin = 0, priceMax = 0;  // of a visit
};

// How many customers the company can serve: each of its people looks after some.
long long capacityOf(int people, const CompanyLevel& level);

// What a visit costs when the slider stands at that percent of the level's range.
int priceAt(int percent, const CompanyLevel& level);

// The ways to run the company: posters, or one of the strategies. Any other number is none.
namespace Tactic {
inline constexpr int Posters = 1, Last = 5;
constexpr bool isValid(int tactic) {
    return tactic >= Posters && tactic <= Last;
}
}  // namespace Tactic

// A support plan that the company takes part in, shown as a badge.
struct PlanBadge {
    const char* picture = "";
    std::optional<int> days;  // that are left; none once the plan is over
};
// There is room for two.
std::array<std::optional<PlanBadge>, 2> planBadges(const CCharacter& owner);

// The items that a company of that type can be equipped with, from the simplest to the best.
std::vector<int> equipmentOf(int companyType);

// How close the player and an inhabitant are, by the heat between them.
struct Closeness {
    std::string name;
    int heatMax = 0;
};
Closeness closenessOf(int heat);
