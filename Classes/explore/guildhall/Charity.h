#pragma once

#include <optional>
#include <string>

class CPlayer;

// Donations of gold, one a day. They earn credit, and at certain totals a weapon.
namespace charity {

struct Option {
    std::string name;
    int credit = 0;  // that it earns today
    int cost = 0;    // gold
};
inline constexpr int Options = 6;
std::optional<Option> option(int number, const CPlayer& player);  // from 1

// On the donation day credits count twice.
bool isDonationDay(const CPlayer& player);
bool hasDonatedToday(const CPlayer& player);

struct Award {
    int sum = 0;                 // the total that earns it
    const char* weaponKey = "";  // text of the weapon's type
};
// The award that the player is working towards; the last one stays when all are earned.
std::optional<Award> nextAward(int donated);

}  // namespace charity
