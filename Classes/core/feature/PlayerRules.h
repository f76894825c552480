#pragma once

#include <string_view>

#include "core/model/CCharacter.h"

// Rules that several places of the city share.
namespace feature {

// What has no price can't be bought.
constexpr bool canAfford(int price, int balance) {
    return price > 0 && balance >= price;
}

// The server marks the day's work and the day's lesson as effects that last until tomorrow.
inline bool hasWorkedToday(const CCharacter& player) {
    return player.hasBuff(Effects::WorkedToday);
}
inline bool hasStudiedToday(const CCharacter& player) {
    return player.hasBuff(Effects::StudiedToday);
}

// Players' own companies have ids with a colon; the others belong to the city.
constexpr bool isPrivateEnterprise(std::string_view id) {
    return id.find(':') != std::string_view::npos;
}

// They pay twice the salary that the table of skills gives for a post.
inline constexpr int PrivateSalaryFactor = 2;

}  // namespace feature
