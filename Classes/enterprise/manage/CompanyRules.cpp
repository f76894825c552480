/*
 * Answers the questions about numbers that the management screens ask: what a level allows, what a
 * visit costs, which badges and equipment there are, and how close two people are. The functions
 * keep no state; they work from their arguments and the config tables.
 */
#include "enterprise/manage/CompanyRules.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CCharacter.h"

CompanyLevel CompanyLevel::read(int level) {
    const QVJson row = ConfigManager::getInstance().getConfig(Res::DATA_COMPANY_JSON).getSubDictionary(level);
    return {
        .landRent = row.getItemIntValue("land_rent"),
        .runCost = row.getItemIntValue("run_cost"),
        .visitMax = row.getItemIntValue("visit_max"),
        .staffMax = row.getItemIntValue("staff_max"),
        .decoration = row.getItemIntValue("deco_money"),
        .base = row.getItemIntValue("base_value"),
        .priceMin = row.getItemIntValue("consume_min"),
        .priceMax = row.getItemIntValue("consume_max"),
    };
}

// The owner serves customers alone while there is nobody else.
long long capacityOf(int people, const CompanyLevel& level) {
    // Multiplied in 64 bits so that large factors can't overflow. With a visitMax of 200, three
    // people serve 600 and nobody still gives 200.
    const long long capacity = 1LL * people * level.visitMax;
    return capacity == 0 ? level.visitMax : capacity;
}

int priceAt(int percent, const CompanyLevel& level) {
    const auto range = static_cast<float>(level.priceMax - level.priceMin);
    // From 20 to 60, 25 percent gives 20 + 40 * 25 / 100 = 30. Fractions are cut off.
    return static_cast<int>(level.priceMin + range * percent / 100.0f);
}

std::array<std::optional<PlanBadge>, 2> planBadges(const CCharacter& owner) {
    struct Plan {
        const char* buff;
        const char* running;
        const char* over;
        const char* picture;
    };
    const Plan plans[] = {{"25", "0", "1", "badge_miaopu.png"}, {"28", "2", "3", "badge_359.png"}};

    constexpr int SecondsOfADay = 86400;
    std::array<std::optional<PlanBadge>, 2> badges;
    for (const Plan& plan : plans) {
        // The first free place, so a lone second plan still comes first.
        std::optional<PlanBadge>& place = badges[0] ? badges[1] : badges[0];
        if (const CBuff* running = owner.getBuff(plan.buff, plan.running))
            place = {plan.picture, running->time / SecondsOfADay};
        // Comes last, so a plan that is over wins over a running one.
        if (owner.hasBuff(plan.buff, plan.over)) place = {plan.picture, {}};
    }
    return badges;
}

std::vector<int> equipmentOf(int companyType) {
    constexpr int Simplest[] = {50011, 50012, 50009, 50014, 50010, 50013};
    constexpr int Types = 6, Grades = 4;
    const bool known = companyType >= 1 && companyType <= Types;
    std::vector<int> items;
    for (int grade = 0; grade < Grades; ++grade)
        items.push_back((known ? Simplest[companyType - 1] : 50014) + grade * Types);
    return items;
}

Closeness closenessOf(int heat) {
    constexpr int Top = 10;
    const QVJson levels = ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_LEVEL_JSON);
    for (int level = 1; level <= Top; ++level) {
        const QVJson row = levels.getSubDictionary(level);
        const int heatMax = row.getItemIntValue("social_max");
        // A heat equal to a level's maximum belongs to the next level. The top level takes all
        // that is left, even above its maximum.
        if (heatMax > heat || level == Top) return {row.getItemStringValue("type"), heatMax};
    }
    return {};
}
