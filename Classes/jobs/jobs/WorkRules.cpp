/*
 * Holds the rules of a day's work apart from the screens. It turns the config table into statuses,
 * decides what stands between a choice and the work, and lists the pages that follow the result.
 * The functions keep no state, so the outcome depends only on what is passed in.
 */
#include "jobs/jobs/WorkRules.h"

#include "Work.pb.h"
#include "core/feature/PlayerRules.h"
#include "core/model/CPlayer.h"

std::vector<WorkStatus> workStatuses(const QVJson& table) {
    std::vector<WorkStatus> statuses;
    for (const std::string& key : table.getAllMemberNames()) {
        const QVJson row = table.getSubDictionary(key);
        if (!row) continue;
        // A change of -10 in the table becomes a cost of 10, which beforeWork compares with the
        // player's logic.
        statuses.push_back({
            .id = row.getItemIntValue("id"),
            .name = row.getItemStringValue("name"),
            .content = row.getItemStringValue("work_content"),
            .points = -row.getItemIntValue("att_value"),  // the table holds the change
            .gain = row.getItemIntValue("skill_up_value"),
            .level = row.getItemIntValue("req_level"),
            .diamonds = row.getItemIntValue("need_diamond"),
        });
    }
    return statuses;
}

int daysForPresent(int status) {
    // Status 2 needs 7 days and status 5 needs 4; below 2 and above 5 the answer is 0.
    return status >= 2 && status <= 5 ? 9 - status : 0;
}

WeakestAttribute weakestAttribute(const CPlayer& player) {
    constexpr const char* Names[] = {"EXPLORE_REWARD_AWARNESS", "EXPLORE_REWARD_LOGIC",
                                     "EXOLORE_REWARD_HEALTH",   "EXPLORE_REWARD_PERSONLITY",
                                     "EXPLORE_REWARD_GLAMOUR",  "EXPLORE_REWARD_COMMNUICATE"};
    int weakest = 1;
    for (int type = 2; type <= 6; ++type)
        if (player.getAttrValue(type) < player.getAttrValue(weakest)) weakest = type;
    return {weakest, player.getAttrValue(weakest), Names[weakest - 1]};
}

BeforeWork beforeWork(const CPlayer& player, const WorkStatus& status, bool buy) {
    // The first reason that applies wins, so a purchase reaches its price only after the checks on
    // the day, the points and the fitness. A weakest attribute of exactly 50 is still fit.
    if (feature::hasWorkedToday(player)) return BeforeWork::WorkedToday;
    if (player.logic_attr < status.points) return BeforeWork::TooFewPoints;
    if (feature::isPrivateEnterprise(player.work) && weakestAttribute(player).value < FitForPrivateWork)
        return BeforeWork::TooWeak;
    if (buy) return BeforeWork::ConfirmPrice;
    constexpr int Ordinary = 1;
    return status.id == Ordinary ? BeforeWork::Nothing : BeforeWork::ConfirmDays;
}

std::vector<ResultPage> resultPages(const proto::WorkingResponseData& result, int status, WorkRun run) {
    constexpr int DaysBeforePresent = 6;
    std::vector<ResultPage> pages;
    if (!result.event().eventid().empty()) pages.push_back(ResultPage::Event);
    // Added without a condition, so the list is never empty. The order of these lines is the order
    // in which the player sees the pages.
    pages.push_back(ResultPage::Gains);
    if (run.status == status && run.days == DaysBeforePresent) pages.push_back(ResultPage::Present);
    if (result.govcredit() != 0) pages.push_back(ResultPage::GovernmentCredit);
    return pages;
}
