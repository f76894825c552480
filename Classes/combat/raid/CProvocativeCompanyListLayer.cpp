/*
 * Lists the companies of one trade and carries the raid on the chosen one through to its replay. A
 * tab calls showTargets to fill the list anew, and a row's button calls raid. The answers come in
 * from outside: raidAccepted and receiveBattleInfo move raid_ on, and receiveBattleData starts the
 * replay.
 */
#include "combat/raid/CProvocativeCompanyListLayer.h"

#include "combat/raid/CProvocativeModuleFacade.h"
#include "core/feature/Lists.h"

using feature::setText;

bool CProvocativeCompanyListLayer::init() {
    if (!Screen::init() || !load("ProvocativeSelectCompany.json")) return false;
    onTap("btn_back", [this] { notify(RaidNote::ShowAreas); });
    bindHome(ModuleId::Provocative);
    showTargets(1);
    return true;
}

void CProvocativeCompanyListLayer::showTargets(int skillType) {
    feature::showTypeTabs(*this, skillType, [this](int type) { showTargets(type); });
    feature::fillList(
        *this, "list_job", "ProvocativeSelectCompanyItem.json", offeredTargets(targets_, skillType),
        [this](engine::Widget& row, const RaidTarget& target) {
            setText(&row, "companyName", target.name);
            setText(&row, "day_times", target.day);
            setText(&row, "yestoday_people", target.yesterday);
            // The button outlives this call, so it keeps its own copy of the id instead of a
            // reference to the target.
            feature::onTap(row.find<engine::Button>("configmButton"), [this, id = target.id] { raid(id); });
        });
}

void CProvocativeCompanyListLayer::raid(const std::string& id) {
    if (!mayRaid()) return;
    notify(RaidNote::Raid, &id);
    raid_.asked();
}

void CProvocativeCompanyListLayer::receiveBattleInfo() {
    feature::reportTask(TaskEvent::RaidedACompany);
    raid_.freePlayer();
}

void CProvocativeCompanyListLayer::receiveBattleData(const RaidResult& result) {
    constexpr int RaidTexts = 14;
    // Only the police flag is kept for the end of the replay. A player who was caught sees the
    // popup first and goes on to the attackers from there; otherwise the list stays open.
    raid_.replay(result.fight, RaidTexts, [this, caught = result.caughtByPolice] {
        if (caught) openPopup("ProvocativeMetPoliceUI.json", [this] { notify(RaidNote::ShowAttackers); });
    });
}
