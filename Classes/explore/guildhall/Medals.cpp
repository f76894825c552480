#include "explore/guildhall/Medals.h"

std::string Medal::tabTo(int page) const {
    return pages.size() == 2 ? "btn_select" : "btn_" + std::to_string(page);
}

const Medal* findMedal(int kind) {
    constexpr int Credit = 0, Miracle = 1, Villa = 2, Weapon = 3, Manor = 4;
    static const std::vector<Medal> medals{
        {50000,
         "GUILDHALL_EXCHANGE_FAILED_CONTENT",
         "GuildHallPromoptHow1UI.json",
         {{"GuildHallYouth1UI.json", "GUILDHALL_BUILDER_EXCHANGE_CREDIT_VALUE_INFO", 1, Credit},
          {"GuildHallYouth2UI.json", "GUILDHALL_BUILDER_EXCHANGE_MIRACLE_VALUE_INFO", 10, Miracle}}},
        {50002,
         "GUILDHALL_LOYAL_EXCHANGE_NOT_ENOUGH_INFO",
         "GuildHallPromoptHow3UI.json",
         {{"GuildHallStone1UI.json", "GUILDHALL_LOYAL_EXCHANGE_CREDIT_VALUE_INFO", 1, Credit},
          {"GuildHallStone2UI.json", "GUILDHALL_LOYAL_EXCHANGE_WEAPON_VALUE_INFO", 20, Weapon},
          {"GuildHallStone3UI.json", "GUILDHALL_LOYAL_EXCHANGE_MANOR_VALUE_INFO", 30, Manor, 10}}},
        {50001,
         "GUILDHALL_STUDY_MEDAL_NOT_ENOUGH",
         "GuildHallPromoptHow2UI.json",
         {{"GuildHallCulture1UI.json", "GUILDHALL_STUDY_EXCHANGE_CREDIT_VALUE_INFO", 1, Credit},
          {"GuildHallCulture2UI.json", "GUILDHALL_STUDY_EXCHANGE_VILLA_VALUE_INFO", 30, Villa, 9}}},
    };
    return kind >= 0 && kind < static_cast<int>(medals.size()) ? &medals[kind] : nullptr;
}
