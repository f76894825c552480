/*
 * Decides which companies a raid can aim at and whether the player may still raid.
 */
#include "combat/raid/RaidRules.h"

#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

std::vector<RaidTarget> offeredTargets(const std::vector<RaidTarget>& all, int skillType) {
    constexpr std::size_t Room = 6;
    constexpr int RaidsADay = 3;
    std::vector<RaidTarget> offered;
    // Keeps the server's order: a company raided twice today is offered, one raided three times is
    // not, and a seventh match is dropped.
    for (const RaidTarget& target : all)
        if (target.skillType == skillType && target.day < RaidsADay && offered.size() < Room)
            offered.push_back(target);
    return offered;
}

bool hasRaidLeft() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && !player->hasBuff(Effects::Raided);
}

bool mayRaid() {
    if (hasRaidLeft()) return true;
    feature::showPrompt("PROVOCATIVE_NO_COUNT_TIP_INFO");
    return false;
}
